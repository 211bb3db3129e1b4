// Times are milliseconds since the epoch.

export type SecurityKeyAssignment = 'account' | 'wallet' | 'login' | 'admin';

export type SecurityKeyRecord = {
  id: number;
  name: string;
  /** "tfa" is an authenticator app, anything else a passkey or hardware key. */
  type: string;
  timestamp: number;
  assignments?: { assignment: SecurityKeyAssignment }[];
};

/**
 * Comes instead of a result if the user has to confirm with a second factor first. Only the presence of
 * `security_key_authorization_required` counts, not its value.
 */
export type SecurityKeyRequirement = {
  security_key_authorization_required: unknown;
  /** Standard base64. A passkey signs it, and it is sent back unchanged with the confirmation. */
  challenge: string;
  rp_id: string;
  /** "u2f" keys are passkeys and have a `credential_id` in standard base64; "tfa" keys give codes. */
  security_keys: { type: string; name: string; credential_id?: string }[];
};

/** A passkey's answer to a challenge, in padded standard base64. */
export type PasskeyAuthorizationData = {
  credentialId: string;
  authenticatorData: string;
  clientDataJSON: string;
  signature: string;
  type: string;
};

/** Added to the parameters of a call when it is sent again with the user's confirmation. */
export type SecurityKeyAuthorization = {
  challenge: string;
  /** The typed code or the passkey's answer. Missing if the platform returned none. */
  authorization_data?: string | PasskeyAuthorizationData;
};

/** Options for the creation of a passkey. */
export type PasskeyCreationOptions = {
  /** Standard base64. */
  challenge: string;
  rp: { id?: string; name: string };
  user: { id: string; name: string; displayName: string };
  pubKeyCredParams: { type: 'public-key'; alg: number }[];
  timeout?: number;
  [member: string]: unknown;
};

/** Data to set up a new key: `secret` for an authenticator app, `data` for a passkey. */
export type SecurityKeyActivationData = {
  type: string;
  activation_challenge: string;
  secret?: string;
  data?: PasskeyCreationOptions;
};

export type SecurityKeyActivation = {
  type: 'tfa' | 'u2f';
  name: string;
  activation_challenge: string;
  forLogin: boolean;
  forAccount: boolean;
  forWallet: boolean;
  forAdmin: boolean;
  /** Only while signing up through Apple or Google. */
  provider?: string;
  tfa_confirmation?: string;
  credentialId?: string;
  attestationObject?: string;
  clientDataJSON?: string;
};

/** A device that the user has chosen to trust. */
export type TrustedDeviceRecord = {
  os: string;
  browser: string;
  key_name: string;
  location: string;
  authorized_at: number;
};

export type AccessLogEntry = {
  /** "success" is a successful login. */
  log: string;
  timestamp: number;
  ip: string;
  city: string;
  country: string;
};
