import type { SignOnRecord, TokenSetRecord } from '../types/tokens.ts';

/** A session's tokens, as stored on the device. */
export type SessionDataRecord = TokenSetRecord & {
  /** When the tokens were granted, in ms since the epoch. */
  creationTimestamp: number;
  /** The account that the session has switched to. Missing while it is in the account of its login. */
  accountId?: number;
  /** Whether it belongs to the test network. Also part of `SessionInfo`, which is stored later. */
  isTest?: boolean;
};

export type StoredSession = [name: string, data: SessionDataRecord];

/** The user of a session. `isTest` is true on the test network. */
export type SessionInfo = {
  email: string;
  username: string;
  userId: number;
  isTest: boolean;
  /** In a subaccount: the main account from which it was opened, whose API key may be stored on the device. */
  mainUserId?: number;
};

export type SessionInfoRecord = SessionInfo & {
  name: string;
  /** The session has switched from a main account to one of its subaccounts. */
  isSwitchingFromMainAccount: boolean;
};

export type SavedLogin = SessionInfoRecord & { isCurrent: boolean };

/** Stores the sessions of a connection. */
export type SessionsManager = {
  getCurrentSessionData(): Promise<StoredSession | null>;
  getSessionDataByName(name: string): Promise<StoredSession | null>;
  getLatestSessionData(): Promise<StoredSession | null>;
  getSessionIdsToInvalidate(): Promise<string[]>;
  /** Whether the session's tokens may be sent to this network. True if either network is unknown. */
  isSessionOfNetwork(name: string, isTest: boolean | undefined): Promise<boolean>;
  /** Stores a session and makes it current. Sets `creationTimestamp` to now if the tokens have none. */
  setSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord): Promise<void>;
  /** Stores newer tokens of a session, without making it current. */
  updateSessionData(name: string, tokens: TokenSetRecord | SessionDataRecord): Promise<void>;
  removeSessionData(name: string): Promise<void>;
  /** Deletes the current session. */
  removeSessionsData(): Promise<void>;
  removeExpiredSessionsData(): Promise<void>;
  setOktaAuthData(record: SignOnRecord): Promise<void>;
  getOktaAuthData(): Promise<SignOnRecord | null>;
  removeOktaAuthData(): Promise<void>;
};
