/** Tokens of a login, as every call that grants some answers them. Only a result with an `access_token` is one. */
export type TokenSetRecord = {
  access_token: string;
  refresh_token: string;
  /** Seconds of validity of the access token. */
  expires_in: number;
  /** Words set apart by blanks, such as "account:read session:a1b2c3". */
  scope: string;
  enabled_features?: string[];
  [member: string]: unknown;
};

/** Says to the exchange who connects. */
export type ClientDetails = { client_name: string; client_version: string; extensions: string[] };

/** Answer to "public/hello". */
export type HelloRecord = { country?: string; [member: string]: unknown };

/**
 * First answer of a login. `type` "password" asks for the plain password, any other for a proof by SRP-6a; without
 * a `type` no login can follow.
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

/** What the answer to "public/get_identity_provider_redirect_url" leaves to be kept until the user comes back. */
export type SignOnRecord = { redirect_url: string; state_code: string; pkce_code: string };
