import type { SignOnRecord, TokenSetRecord } from '../types/tokens.ts';

/** A token set as it is kept. */
export type SessionDataRecord = TokenSetRecord & {
  /** When the exchange granted it, in ms since the epoch. */
  creationTimestamp: number;
  /** The account that the login has switched to. Without one it is in the account that it began with. */
  accountId?: number;
  /** Its network, which has to be known before the login's owner is. */
  isTest?: boolean;
};

export type StoredSession = [name: string, data: SessionDataRecord];

/** Who a session belongs to. `isTest` is its network. */
export type SessionInfo = {
  email: string;
  username: string;
  userId: number;
  isTest: boolean;
  /** Where the login is in a subaccount: the main account that it came from, which may have an API key on the device. */
  mainUserId?: number;
};

export type SessionInfoRecord = SessionInfo & {
  name: string;
  /** The login went from a main account to one of its subaccounts. */
  isSwitchingFromMainAccount: boolean;
};

export type SavedLogin = SessionInfoRecord & { isCurrent: boolean };

/** What the connection needs of a keeper of sessions. */
export type SessionsManager = {
  getCurrentSessionData(): Promise<StoredSession | null>;
  getSessionDataByName(name: string): Promise<StoredSession | null>;
  getLatestSessionData(): Promise<StoredSession | null>;
  getSessionIdsToInvalidate(): Promise<string[]>;
  /** Whether tokens of the session may be sent to that network. A session or network not known counts as fitting. */
  isSessionOfNetwork(name: string, isTest: boolean | undefined): Promise<boolean>;
  /** Makes the session current. A `creationTimestamp` that the tokens bring along stays, others start now. */
  setSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord): Promise<void>;
  removeSessionData(name: string): Promise<void>;
  /** Forgets the current session. */
  removeSessionsData(): Promise<void>;
  removeExpiredSessionsData(): Promise<void>;
  setOktaAuthData(record: SignOnRecord): Promise<void>;
  getOktaAuthData(): Promise<SignOnRecord | null>;
  removeOktaAuthData(): Promise<void>;
};
