import type { TokenSetRecord } from '../types/tokens.ts';
import { AbstractSessionsManager, withCreationTimestamp } from './AbstractSessionsManager.ts';
import { hasValue } from './hasValue.ts';
import { MMKVStorage } from './MMKVStorage.ts';
import { hasFields, isTexts, parseStored } from './parseStored.ts';
import type { SavedLogin, SessionDataRecord, SessionInfo, SessionInfoRecord, StoredSession } from './sessionTypes.ts';
import { IS_SWITCHING_FROM_MAIN_ACCOUNT } from './storageKeys.ts';

export const CURRENT_SESSION_KEY = 'zolvant.sessionManager.currentSession';
export const ACTIVE_SESSIONS_KEY = 'zolvant.sessionManager.activeSessions';
export const sessionDataKey = (name: string) => `zolvant.sessionManager.sessionData.${name}`;
export const sessionInfoKey = (name: string) => `zolvant.sessionManager.sessionInfo.${name}`;

/**
 * The device's saved logins, in the encrypted store. The next start restores the current one. A login is listed, and
 * found by name, once `setSessionInfo` has stored its user.
 */
export class MobileSessionsManager extends AbstractSessionsManager {
  /** Who uses the sessions of this page, also once another page has deleted them. */
  private readonly users = new Map<string, SessionInfo>();

  getActiveSessions(): string[] {
    return parseStored<string[]>(readText(ACTIVE_SESSIONS_KEY), isTexts) ?? [];
  }

  addActiveSession(name: string): void {
    const names = this.getActiveSessions();
    if (!names.includes(name)) write(ACTIVE_SESSIONS_KEY, [...names, name]);
  }

  removeActiveSession(name: string): void {
    write(
      ACTIVE_SESSIONS_KEY,
      this.getActiveSessions().filter((listed) => listed !== name),
    );
  }

  getSessionInfoAndData(name: string): { info: SessionInfoRecord; data: SessionDataRecord } | undefined {
    const info = readInfo(name);
    const data = readData(name);
    return info && data ? { info, data } : undefined;
  }

  getActiveSessionsInfo(): SavedLogin[] {
    const current = readText(CURRENT_SESSION_KEY);
    return this.getActiveSessions()
      .map((name) => this.getSessionInfoAndData(name)?.info)
      .filter(hasValue)
      .map((info) => ({ ...info, isCurrent: info.name === current }));
  }

  /** The saved login of a session's user: the session itself, or a newer one that has replaced it in another page. */
  findLogin(sessionName: string): SavedLogin | undefined {
    const logins = this.getActiveSessionsInfo();
    const user = this.users.get(sessionName);
    return (
      logins.find(({ name }) => name === sessionName) ??
      logins.find(({ email, isTest }) => email === user?.email && isTest === user.isTest)
    );
  }

  /**
   * Stores the user of a session, by default of the current one, and deletes an older login of the same e-mail and
   * network. `isSwitchingFromMainAccount` defaults to the flag that the account switcher has stored.
   */
  setSessionInfo(info: SessionInfo, isSwitchingFromMainAccount?: boolean, sessionName?: string): void {
    const current = readText(CURRENT_SESSION_KEY);
    const name = sessionName ?? current;
    if (!name) throw new Error('No active current session');
    this.users.set(name, info);
    // Logged out before the user was known
    if (!readData(name)) return;
    let fromMainAccount = isSwitchingFromMainAccount ?? false;
    if (name === current) {
      fromMainAccount = isSwitchingFromMainAccount ?? MMKVStorage.getItem(IS_SWITCHING_FROM_MAIN_ACCOUNT) === 'true';
      MMKVStorage.setItem(IS_SWITCHING_FROM_MAIN_ACCOUNT, 'false');
    }
    const { email, username, userId, isTest, mainUserId } = info;
    const record = { email, username, userId, isTest, mainUserId, name, isSwitchingFromMainAccount: fromMainAccount };
    write(sessionInfoKey(name), record);
    const other = this.getActiveSessionsInfo().find(
      (saved) => saved.name !== name && saved.email === email && saved.isTest === isTest,
    );
    if (other) this.forget(other.isCurrent ? name : other.name);
  }

  /** Makes a session current, so that the next start restores it. Without a name, it restores none. */
  selectSession(name?: string): SessionInfoRecord | undefined {
    const session = name ? this.getSessionInfoAndData(name) : undefined;
    if (name && !session) throw new Error('Invalid sessionName');
    MMKVStorage.setItem(CURRENT_SESSION_KEY, name ?? '', true);
    return session?.info;
  }

  /** Deletes all saved logins, including those that are missing from a damaged list. */
  removeAllSessionsData(): void {
    const keys = MMKVStorage.encryptedStore.getAllKeys();
    const prefixes = [sessionDataKey(''), sessionInfoKey('')];
    for (const key of keys) if (prefixes.some((prefix) => key.startsWith(prefix))) MMKVStorage.deleteItem(key, true);
    MMKVStorage.deleteItem(ACTIVE_SESSIONS_KEY, true);
  }

  override async getCurrentSessionData(): Promise<StoredSession | null> {
    const name = readText(CURRENT_SESSION_KEY);
    const data = name ? readData(name) : undefined;
    return name && data ? [name, data] : null;
  }

  override async getSessionDataByName(name: string): Promise<StoredSession | null> {
    const session = this.getSessionInfoAndData(name);
    return session ? [name, session.data] : null;
  }

  override async getSessionIdsToInvalidate(): Promise<string[]> {
    const session = await this.getCurrentSessionData();
    return session ? [session[0]] : [];
  }

  override async isSessionOfNetwork(name: string, isTest: boolean | undefined): Promise<boolean> {
    const stored = readInfo(name)?.isTest ?? readData(name)?.isTest;
    return stored === undefined || isTest === undefined || stored === isTest;
  }

  override async setSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord): Promise<void> {
    MMKVStorage.setItem(CURRENT_SESSION_KEY, name, true);
    await this.updateSessionData(name, tokens);
  }

  override async updateSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord): Promise<void> {
    this.addActiveSession(name);
    write(sessionDataKey(name), withCreationTimestamp(tokens));
  }

  override async removeSessionData(name: string): Promise<void> {
    this.forget(name);
  }

  override async removeSessionsData(): Promise<void> {
    const name = readText(CURRENT_SESSION_KEY);
    if (!name) return;
    this.forget(name);
    MMKVStorage.deleteItem(CURRENT_SESSION_KEY, true);
  }

  private forget(name: string): void {
    this.removeActiveSession(name);
    MMKVStorage.deleteItem(sessionDataKey(name), true);
    MMKVStorage.deleteItem(sessionInfoKey(name), true);
  }
}

export const mobileSessionsManager = new MobileSessionsManager();

function readText(key: string): string | null {
  return MMKVStorage.getItem(key, true);
}

const isInfo = hasFields({ name: 'string', userId: 'number' });

const readInfo = (name: string) => parseStored<SessionInfoRecord>(readText(sessionInfoKey(name)), isInfo);

const isTokenSet = hasFields({ access_token: 'string' });

const readData = (name: string) => parseStored<SessionDataRecord>(readText(sessionDataKey(name)), isTokenSet);

function write(key: string, value: unknown): void {
  MMKVStorage.setItem(key, JSON.stringify(value), true);
}
