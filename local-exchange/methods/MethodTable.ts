import type { Account } from '../accounts/Account.ts';
import type { Connection } from '../Connection.ts';

/** What a method gets beside its parameters. */
export interface Call {
  method: string;
  connection: Connection;
  /** The account behind the connection's token; private methods are refused before they run when there is none. */
  account: Account;
}

/** One area of methods: wire name to answer. A method fails by throwing an `ExchangeError`. */
export type MethodTable = Record<
  string,
  // biome-ignore lint/suspicious/noExplicitAny: each method names the parameters that it reads
  (params: any, call: Call) => unknown
>;
