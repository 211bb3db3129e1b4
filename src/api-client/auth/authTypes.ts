import type { ConnectionCallbacks, ConnectionDetails, RequestFailure } from '../connection/connectionTypes.ts';
import type { SessionsManager } from '../storage/sessionTypes.ts';
import type { JsonRpcError } from '../types/errors.ts';
import type { LoginHelloRecord } from '../types/tokens.ts';
import type { RandomBytes } from './srp.ts';

type Details = ConnectionDetails | undefined;

export type AuthCallbacks = Omit<ConnectionCallbacks, 'onRequestError'> & {
  onRequestError?: (failure: RequestFailure & { details?: ConnectionDetails }) => unknown;
  onLogin?: (details: Details) => unknown;
  /** Another account of the same user is logged in now. */
  onLoginToSubaccount?: (details: Details) => unknown;
  /** The user stays in the account, since the device has no room for the login to another one. */
  onAccountNotStored?: () => unknown;
  /** Can come twice for one logout: with the exchange's answer and with the close that follows it. */
  onLogout?: (reason?: string) => unknown;
  onAnonymous?: (details: Details) => unknown;
  /** Another user than the one before is logged in: what the app holds of that one is not his. */
  onUserReplaced?: () => void;
  /** The connection speaks for a session from now on, be it a new one or one that came back. */
  onSessionStarted?: () => void;
  /** The exchange refused the session. An answer with `stayLoggedIn` keeps it. */
  onUnauthorized?: (
    details: Details,
    error: JsonRpcError,
  ) => Promise<{ stayLoggedIn?: boolean } | undefined> | { stayLoggedIn?: boolean } | undefined;
};

export type AuthPlugins = {
  sessionsManager: SessionsManager;
  /** The client's network. Sessions stored for the other one are left alone. */
  isTest?: boolean;
  /** For platforms without `crypto.getRandomValues`. */
  randomBytes?: RandomBytes;
};

export type RestoreResult = {
  /** A stored session is bound again. */
  sessionRestored: boolean;
  /** A new session was made from the latest stored one. */
  sessionRecreated: boolean;
  error: string;
  /** The exchange didn't say whether the stored session holds, so it has to be asked again. */
  isUndecided?: true;
};

export type AuthenticateParams = Pick<LoginHelloRecord, 'type' | 'challenge' | 'lsk' | 'I' | 'N' | 'g' | 's' | 'B'> & {
  password: string;
  /** Code of the second factor, or a passkey's assertion. */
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
