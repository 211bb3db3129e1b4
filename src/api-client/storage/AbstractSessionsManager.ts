/*
 * Gives session managers a base with harmless answers for the optional parts: lookups find
 * nothing, and clean-up and sign-on storage do nothing. A subclass must supply the four abstract
 * methods, and overrides a default only if it really stores that data. `withCreationTimestamp`
 * prepares tokens for storing.
 */
import type { SignOnRecord, TokenSetRecord } from '../types/tokens.ts';
import type { SessionDataRecord, SessionsManager, StoredSession } from './sessionTypes.ts';

/** Defaults for session managers that don't store everything. */
export abstract class AbstractSessionsManager implements SessionsManager {
  async getLatestSessionData(): Promise<StoredSession | null> {
    return null;
  }

  async getSessionDataByName(_name: string): Promise<StoredSession | null> {
    return null;
  }

  async getSessionIdsToInvalidate(): Promise<string[]> {
    return [];
  }

  async removeExpiredSessionsData(): Promise<void> {}

  async setOktaAuthData(_record: SignOnRecord): Promise<void> {}

  async getOktaAuthData(): Promise<SignOnRecord | null> {
    return null;
  }

  async removeOktaAuthData(): Promise<void> {}

  async isSessionOfNetwork(_name: string, _isTest: boolean | undefined): Promise<boolean> {
    return true;
  }

  /**
   * Treats an update as a full write through the subclass's `setSessionData`. A manager that has
   * to merge new tokens with stored fields must override this.
   */
  async updateSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord): Promise<void> {
    await this.setSessionData(name, tokens);
  }

  abstract getCurrentSessionData(): Promise<StoredSession | null>;
  abstract setSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord): Promise<void>;
  abstract removeSessionData(name: string): Promise<void>;
  abstract removeSessionsData(): Promise<void>;
}

/** Adds the time when the tokens were granted: now, unless they have one already. */
export function withCreationTimestamp(tokens: TokenSetRecord | SessionDataRecord): SessionDataRecord {
  // A numeric time is kept, even 0; a missing or non-numeric one becomes the current time in
  // milliseconds. The result is a copy, so the caller's tokens stay unchanged.
  const { creationTimestamp } = tokens;
  return { ...tokens, creationTimestamp: typeof creationTimestamp === 'number' ? creationTimestamp : Date.now() };
}
