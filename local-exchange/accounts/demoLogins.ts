// Credentials for the local exchange only. They give access to nothing else.

export type DemoLogin = {
  email: string;
  password: string;
  username: string;
  /** Logs in by SRP-6a, which doesn't send the password. */
  srp?: boolean;
  /** Base32 secret of an authenticator app. The login then needs its code, or the demo passkey. */
  tfaSecret?: string;
  /** Names of subaccounts. */
  subaccounts?: string[];
  /** Starts with positions, open orders and past trades. */
  trades?: boolean;
  /** Starts with links to brokers, who trade for this user. */
  hasBrokers?: boolean;
  /** Is a broker with clients. */
  isBroker?: boolean;
  /** Starts without money and without an identity for block RFQs. */
  isNewcomer?: boolean;
};

export const DEMO_LOGINS: DemoLogin[] = [
  {
    email: 'trader@zolvant.example',
    password: 'Trader-demo-1',
    username: 'trader',
    subaccounts: ['trader_hedge', 'trader_options'],
    trades: true,
  },
  { email: 'srp@zolvant.example', password: 'Srp-demo-1', username: 'srp_user', srp: true },
  {
    email: 'secure@zolvant.example',
    password: 'Secure-demo-1',
    username: 'secure_user',
    srp: true,
    tfaSecret: 'JBSWY3DPEHPK3PXP',
  },
  { email: 'newcomer@zolvant.example', password: 'Newcomer-demo-1', username: 'newcomer', isNewcomer: true },
  {
    email: 'broker@zolvant.example',
    password: 'Broker-demo-1',
    username: 'broker',
    subaccounts: ['broker_house'],
    isBroker: true,
  },
  {
    email: 'client@zolvant.example',
    password: 'Client-demo-1',
    username: 'client',
    subaccounts: ['client_options'],
    hasBrokers: true,
  },
];

/** Scope of a login to a subaccount. */
export const FULL_SCOPE =
  'account:read_write trade:read_write wallet:read_write block_trade:read_write block_rfq:read_write';

/** Scope of a login with a password, which may also switch between the user's accounts. */
export const PASSWORD_SCOPE = `${FULL_SCOPE} mainaccount`;

export type DemoApiKey = { clientId: string; clientSecret: string; email: string; scope: string };

export const DEMO_API_KEYS: DemoApiKey[] = [
  { clientId: 'demo-full', clientSecret: 'demo-full-secret', email: 'trader@zolvant.example', scope: FULL_SCOPE },
  {
    clientId: 'demo-read',
    clientSecret: 'demo-read-secret',
    email: 'trader@zolvant.example',
    scope: 'account:read trade:read wallet:read block_trade:read block_rfq:read',
  },
  {
    clientId: 'demo-no-account',
    clientSecret: 'demo-no-account-secret',
    email: 'trader@zolvant.example',
    scope: 'account:none trade:read_write wallet:none',
  },
  { clientId: 'demo-client', clientSecret: 'demo-client-secret', email: 'client@zolvant.example', scope: FULL_SCOPE },
];

/** Registered for every login with a `tfaSecret`. Browser flows load it into Chromium's virtual authenticator. */
export const DEMO_PASSKEY = {
  credentialId: 'SnHQkPeltSBm5771NcKktw==',
  /** PKCS #8 */
  privateKey:
    'MIGHAgEAMBMGByqGSM49AgEGCCqGSM49AwEHBG0wawIBAQQg1dC3ypx4P++QXk4TTsL3NQGoccQPByM4b7UsaW7WPHqhRANCAARwCKsI3vIQmg7gWhhIk942lj5AQEX/cnQ+wjLEMSpluxfbbWg/5Cb+WJXJs4wv8EMu0QuzfUA7aPEe6eJXcRWX',
};
