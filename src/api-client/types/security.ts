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

export type AccessLogEntry = {
  /** "success" is a successful login. */
  log: string;
  timestamp: number;
  ip: string;
  city: string;
  country: string;
};
