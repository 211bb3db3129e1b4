import type { JsonRpcError } from '../src/api-client/types/errors.ts';

/** One open WebSocket, or one HTTP request. */
export interface Line {
  /** Token set bound to this line, by login or "public/bind_access_token". */
  accessToken: string | undefined;
  subscriptions: Set<string>;
  /** Ends a WebSocket with a reason that the app reads, "logout" for one. */
  close(reason: string): void;
}

/** What a method gets beside its parameters. */
export interface Call<Account = unknown> {
  method: string;
  line: Line;
  /** The account behind the line's token; private methods are refused before they run when there is none. */
  account: Account;
}

/** One area of methods: wire name to answer. A method fails by throwing an `ExchangeError`. */
export type MethodTable<Account = unknown> = Record<
  string,
  // biome-ignore lint/suspicious/noExplicitAny: each method names the parameters that it reads
  (params: any, call: Call<Account>) => unknown
>;

export class ExchangeError extends Error {
  readonly error: JsonRpcError;
  constructor(code: number, message: string, data?: JsonRpcError['data']) {
    super(message);
    this.error = data === undefined ? { code, message } : { code, message, data };
  }
}

/** Time of the exchange: the machine's, moved by the control interface. */
export class Clock {
  offset = 0;
  now(): number {
    return Date.now() + this.offset;
  }
}

/** Sends a channel's data to each line that listens. `account` limits a private channel to its owner. */
export type Publish = (channel: string, data: unknown, account?: unknown) => void;
