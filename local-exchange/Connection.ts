/** The environment of a request, by its host name: localhost, asia.localhost, test.localhost. */
export type Network = 'global' | 'asia' | 'test';

/** One open WebSocket, or one HTTP request. */
export interface Connection {
  /** Host name and port that the request was sent to. */
  host: string;
  network: Network;
  /** Bound by "public/bind_access_token", or sent with an HTTP request. */
  accessToken: string | undefined;
  subscriptions: Set<string>;
  /** Closes a WebSocket with a reason that the app reads, such as "logout". */
  close(reason: string): void;
}
