/*
 * Keeps sessions as JSON in two browser stores: one record of sessions by name that tabs share,
 * and one record with just the current session of this tab. A login is written to both, unless it
 * impersonates someone. The current session is read from the tab's store alone; a tab without one
 * can ask for the latest shared one. Reads go through `readSessions`, which drops damaged entries,
 * and changes to the shared record write it back whole.
 */
import { parseScope } from '../connection/scopes.ts';
import type { SignOnRecord, TokenSetRecord } from '../types/tokens.ts';
import { AbstractSessionsManager, withCreationTimestamp } from './AbstractSessionsManager.ts';
import { hasFields, isRecord, isTexts, parseStored } from './parseStored.ts';
import type { SessionDataRecord, StoredSession } from './sessionTypes.ts';

const TOKENS_KEY = 'zolvantClientTokens';
const CURRENT_KEY = 'zolvantCurrentSession';
const BACKEND_SESSIONS_KEY = 'zolvantBackendSessions';
const SIGN_ON_KEY = 'oktaAuth';

type TextStore = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;
type Sessions = Record<string, SessionDataRecord>;

/** Each tab has its own session, and all share the stored ones. The app doesn't use this, not even in browsers. */
export class DesktopSessionsManager extends AbstractSessionsManager {
  private readonly shared: TextStore;
  private readonly tab: TextStore;

  /**
   * The defaults are evaluated when a manager is created, so importing this module needs no
   * browser storage.
   */
  constructor(shared: TextStore = localStorage, tab: TextStore = sessionStorage) {
    super();
    this.shared = shared;
    this.tab = tab;
  }

  getSessionData(name: string): SessionDataRecord | null {
    return this.sessions()[name] ?? null;
  }

  override async getCurrentSessionData(): Promise<StoredSession | null> {
    return Object.entries(readSessions(this.tab, CURRENT_KEY))[0] ?? null;
  }

  override async getSessionDataByName(name: string): Promise<StoredSession | null> {
    const data = this.getSessionData(name);
    return data && [name, data];
  }

  override async getLatestSessionData(): Promise<StoredSession | null> {
    let latest: StoredSession | null = null;
    for (const session of Object.entries(this.sessions())) {
      // On equal timestamps the one listed first stays, since only a greater value replaces it.
      if (!latest || session[1].creationTimestamp > latest[1].creationTimestamp) latest = session;
    }
    // The refresh token is checked after the choice: if the newest session has an empty one, the
    // result is null, even if an older session could be refreshed.
    return latest?.[1].refresh_token ? latest : null;
  }

  override async getSessionIdsToInvalidate(): Promise<string[]> {
    // Stored records are checked for their two tokens only, so `sid` may be absent or of another
    // type. Such sessions add no id.
    const ids = Object.values(this.sessions()).flatMap(({ sid }) => (typeof sid === 'string' && sid ? [sid] : []));
    return [...ids, ...(parseStored<string[]>(this.shared.getItem(BACKEND_SESSIONS_KEY), isTexts) ?? [])];
  }

  override async setSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord): Promise<void> {
    const data = withCreationTimestamp(tokens);
    // A session that impersonates another user stays in its own tab
    if (!parseScope(data.scope).impersonated) this.keepSessions({ ...this.sessions(), [name]: data });
    // Replaces the tab's whole record, so it holds one session, which `getCurrentSessionData`
    // relies on when it takes the first entry.
    this.tab.setItem(CURRENT_KEY, JSON.stringify({ [name]: data }));
  }

  override async removeSessionData(name: string): Promise<void> {
    const { [name]: _removed, ...rest } = this.sessions();
    this.keepSessions(rest);
    const current = await this.getCurrentSessionData();
    // The tab may be using another session than the removed one, which must then stay current.
    if (current?.[0] === name) this.tab.removeItem(CURRENT_KEY);
  }

  /**
   * The sign-on record stays; `removeOktaAuthData` deletes that one.
   */
  override async removeSessionsData(): Promise<void> {
    this.shared.removeItem(TOKENS_KEY);
    this.shared.removeItem(BACKEND_SESSIONS_KEY);
    this.tab.removeItem(CURRENT_KEY);
  }

  override async removeExpiredSessionsData(): Promise<void> {
    // A refresh token starts with the time when it expires
    const isAlive = ({ refresh_token }: SessionDataRecord) => !(Number(refresh_token.split('.')[0]) < Date.now());
    // With '1.x', 1 is less than the current time and the session goes. A start that isn't a
    // number gives NaN, for which the comparison is false, so that session is kept. The tab's own
    // copy isn't touched.
    this.keepSessions(Object.fromEntries(Object.entries(this.sessions()).filter(([, data]) => isAlive(data))));
  }

  override async setOktaAuthData(record: SignOnRecord): Promise<void> {
    this.shared.setItem(SIGN_ON_KEY, JSON.stringify(record));
  }

  override async getOktaAuthData(): Promise<SignOnRecord | null> {
    return parseStored<SignOnRecord>(this.shared.getItem(SIGN_ON_KEY), isSignOn) ?? null;
  }

  override async removeOktaAuthData(): Promise<void> {
    this.shared.removeItem(SIGN_ON_KEY);
  }

  /**
   * Parsed again on each call, so changes by other tabs are seen.
   */
  private sessions(): Sessions {
    return readSessions(this.shared, TOKENS_KEY);
  }

  private keepSessions(sessions: Sessions): void {
    this.shared.setItem(TOKENS_KEY, JSON.stringify(sessions));
  }
}

const isSignOn = hasFields({ redirect_url: 'string', state_code: 'string', pkce_code: 'string' });

const isTokenSet = hasFields({ access_token: 'string', refresh_token: 'string' });

/**
 * Text that isn't a record counts as no sessions. Entries are then checked one by one, so a
 * damaged one doesn't take the others with it: '{"a":{}}' gives an empty record.
 */
function readSessions(store: TextStore, key: string): Sessions {
  const sessions = parseStored<Sessions>(store.getItem(key), isRecord) ?? {};
  return Object.fromEntries(Object.entries(sessions).filter(([, data]) => isTokenSet(data)));
}
