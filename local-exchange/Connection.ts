/** The environment that a caller reached, by the host name: localhost, asia.localhost, test.localhost. */
export type Network = 'global' | 'asia' | 'test';

/** One open WebSocket, or one HTTP request. */
export interface Connection {
  /** Name and port under which the caller reached the exchange. */
  host: string;
  network: Network;
  /** Token set bound to this connection, by login or "public/bind_access_token". */
  accessToken: string | undefined;
  subscriptions: Set<string>;
  /** Ends a WebSocket with a reason that the app reads, "logout" for one. */
  close(reason: string): void;
}
