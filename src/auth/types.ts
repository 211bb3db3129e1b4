/** What any screen of the login stack may be opened with. */
export type LoginRouteParams = {
  /** The saved login that ran out: its address is filled in, and the app starts again after the login. */
  expiredEmail?: string;
  /** The login is for the test network (true) or the production one, on a client of its own. */
  virtualIsTest?: boolean;
  /** From the link in a mail that resets the password. */
  code?: string;
};

/** "otp" is a code from an authenticator app. */
export type TfaMethod = 'passkey' | 'otp';

export type OAuthProvider = 'google' | 'apple';

export type PasswordLogin = {
  email: string;
  password: string;
  /** Empty without a code. */
  tfa: string;
  tfaMethod: TfaMethod | null;
};

/** Without an `error` the exchange granted no session. */
export type PasswordLoginResult = { success: true } | { success: false; error?: unknown };

/** "tfaSetup" asks for a second factor to be set up first. Nothing: no login, and the user knows why. */
export type OAuthLoginOutcome = { status: 'success' | 'tfaSetup' } | undefined;
