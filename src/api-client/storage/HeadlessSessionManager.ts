import type { TokenSetRecord } from '../types/tokens.ts';
import { AbstractSessionsManager, withCreationTimestamp } from './AbstractSessionsManager.ts';
import type { SessionDataRecord, StoredSession } from './sessionTypes.ts';

/**
 * For clients without a device: keeps one session in memory. The app doesn't use it; the client is complete on purpose.
 */
export class HeadlessSessionManager extends AbstractSessionsManager {
  private current: StoredSession | null = null;

  override async getCurrentSessionData(): Promise<StoredSession | null> {
    return this.current;
  }

  override async getSessionIdsToInvalidate(): Promise<string[]> {
    return this.current ? [this.current[0]] : [];
  }

  override async setSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord): Promise<void> {
    this.current = [name, withCreationTimestamp(tokens)];
  }

  override async removeSessionData(name: string): Promise<void> {
    if (this.current?.[0] === name) this.current = null;
  }

  override async removeSessionsData(): Promise<void> {
    this.current = null;
  }
}
