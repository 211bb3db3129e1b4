import type { ConnectionCallbacks, ConnectionDetails, RequestFailure } from '../connection/connectionTypes.ts';
import type { SessionDataRecord, SessionsManager } from '../storage/sessionTypes.ts';
import type { JsonRpcError } from '../types/errors.ts';
import type { LoginHelloRecord } from '../types/tokens.ts';
import type { RandomBytes } from './srp.ts';

type Details = ConnectionDetails | undefined;

export type AuthCallbacks = Omit<ConnectionCallbacks, 'onRequestError'> & {
  onRequestError?: (failure: RequestFailure & { details?: ConnectionDetails }) => unknown;
  onLogin?: (details: Details) => unknown;
  /** The session has switched to another account of the same user. */
  onLoginToSubaccount?: (details: Details) => unknown;
  /** A switch to another account failed because the device has no room to store it. */
  onAccountNotStored?: () => unknown;
  /** The exchange has ended the session. Return true to keep its user until the next connection, as after a break. */
  canLogInAgain?: () => boolean;
  /** Can be called twice for one logout: after the exchange's answer, and after the close that follows. */
  onLogout?: (reason?: string) => unknown;
  onAnonymous?: (details: Details) => unknown;
  /** Another login has replaced the current one. The app must drop the data of the previous user. */
  onUserReplaced?: () => void;
  /** The connection uses a session from now on, either a new or a restored one. */
  onSessionStarted?: () => void;
  /** The exchange refused the session. Return `stayLoggedIn` to keep it. */
  onUnauthorized?: (
    details: Details,
    error: JsonRpcError,
  ) => Promise<{ stayLoggedIn?: boolean } | undefined> | { stayLoggedIn?: boolean } | undefined;
};

export type AuthPlugins = {
  sessionsManager: SessionsManager;
  /** Whether the client connects to the test network. Sessions stored for the other network are left alone. */
  isTest?: boolean;
  /** For platforms without `crypto.getRandomValues`. */
  randomBytes?: RandomBytes;
  /** For platforms that run the app in several pages: runs a step while no other page runs one of the same name. */
  takeTurns?: TakeTurns;
  /** For the same platforms: is shared by all pages. */
  renewals?: Renewals;
};

export type TakeTurns = (name: string, step: () => Promise<unknown>) => Promise<void>;

/** Refreshed tokens, by the refresh token that they replace. */
export type Renewals = Pick<Map<string, SessionDataRecord>, 'get' | 'set'>;

export type RestoreResult = {
  /** A stored session is in use again. */
  sessionRestored: boolean;
  /** A new session was created from the latest stored one. */
  sessionRecreated: boolean;
  error: string;
  /** Unknown whether the stored session is still valid, for example because no answer came. Try again. */
  isUndecided?: true;
};

export type AuthenticateParams = Pick<LoginHelloRecord, 'type' | 'challenge' | 'lsk' | 'I' | 'N' | 'g' | 's' | 'B'> & {
  password: string;
  /** Code of the second factor, or the assertion of a passkey. */
  authorization_data?: unknown;
  scope?: string;
};

export type ApiKeyParams = { client_id: string; client_secret: string; scope?: string; [member: string]: unknown };

export type OAuthTokenParams = {
  authorization_code: string;
  provider: string;
  scope?: string;
  [member: string]: unknown;
};
