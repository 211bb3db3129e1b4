import type { TokenSetRecord } from '../types/tokens.ts';
import { MobileSessionsManager } from './MobileSessionsManager.ts';
import type { SessionDataRecord } from './sessionTypes.ts';

/**
 * For a second client that restores saved logins. It doesn't change which login is current, and keeps a login that the
 * exchange refuses, since its user may log in again.
 */
export class SavedLoginsManager extends MobileSessionsManager {
  override async setSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord) {
    await this.updateSessionData(name, tokens);
  }

  override async removeSessionData() {}
}

export const savedLoginsManager = new SavedLoginsManager();
