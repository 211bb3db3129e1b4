import type { TokenSetRecord } from '../types/tokens.ts';
import { MobileSessionsManager } from './MobileSessionsManager.ts';
import type { SessionDataRecord } from './sessionTypes.ts';

/**
 * For a second client that takes up saved logins. Which login is the current one stays as it is, and one that the
 * exchange refuses stays in the list, since its user may log in to it again.
 */
export class SavedLoginsManager extends MobileSessionsManager {
  override async setSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord) {
    this.keepSession(name, tokens);
  }

  override async removeSessionData() {}
}

export const savedLoginsManager = new SavedLoginsManager();
