import type { Account } from '../accounts/Account.ts';
import type { Connection } from '../Connection.ts';

/** Context of a request, passed to methods beside the parameters. */
export interface Call {
  method: string;
  connection: Connection;
  /** The logged-in account. Set for private methods only, which don't run without a login. */
  account: Account;
}

/** API methods by name. They return the result, or throw an `ExchangeError`. */
export type MethodTable = Record<
  string,
  // biome-ignore lint/suspicious/noExplicitAny: each method declares the parameters that it reads
  (params: any, call: Call) => unknown
>;
