/** Tokens of a session, the answer of all calls that grant some. Only valid with an `access_token`. */
export type TokenSetRecord = {
  access_token: string;
  refresh_token: string;
  /** Validity of the access token in seconds. */
  expires_in: number;
  /** Separated by spaces, for example "account:read session:a1b2c3". */
  scope: string;
  enabled_features?: string[];
  [member: string]: unknown;
};

/** Tells the exchange which app connects. */
export type ClientDetails = { client_name: string; client_version: string; extensions: string[] };

/** Answer to "public/hello". */
export type HelloRecord = { country?: string; [member: string]: unknown };

/**
 * Answer to the first step of a login. The `type` "password" asks for the plain password, any other for an SRP-6a
 * proof. Without a `type`, the login can't continue.
 */
export type LoginHelloRecord = {
  type?: string;
  challenge?: string;
  lsk?: string;
  /** For an assertion with a passkey. */
  rp_id?: string;
  credential_ids?: string[];
  I?: string;
  N?: string;
  g?: string;
  s?: string;
  B?: string;
};

/** Answer to "public/get_identity_provider_redirect_url", stored until the user returns from the provider's page. */
export type SignOnRecord = { redirect_url: string; state_code: string; pkce_code: string };
