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
