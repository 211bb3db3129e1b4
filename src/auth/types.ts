/** "otp" is a code from an authenticator app. */
export type TfaMethod = 'passkey' | 'otp';

export type OAuthProvider = 'google' | 'apple';

export type PasswordLogin = {
  email: string;
  password: string;
  /** Empty if there is no code. */
  tfa: string;
  tfaMethod: TfaMethod | null;
};

/** Without an `error`, the exchange returned no session. */
export type PasswordLoginResult = { success: true } | { success: false; error?: unknown };

/** "tfaSetup": a second factor must be set up first. Undefined: the login failed, and the user has seen why. */
export type OAuthLoginOutcome = { status: 'success' | 'tfaSetup' } | undefined;
