import type { JsonRpcError } from '../types/errors.ts';
import type { WireNotification } from './wire.ts';

export type ConnectionType = 'main' | 'public' | 'history';

/** The endpoints of one type of connection. Those that it doesn't use are empty. */
export type ConnectionDetails = {
  type: ConnectionType;
  restEndpoint: string;
  wsEndpoint: string;
  /** Tried when `wsEndpoint` can't be reached. */
  wsFallbackEndpoint?: string;
};

export type MessageParams = Record<string, unknown>;

export type MessageOptions = {
  /** Milliseconds to wait for the answer after sending; 0 waits until the connection closes. */
  timeout?: number;
  /**
   * Milliseconds that the request may wait for a connection and, if it is private, for a login. After that it is
   * dropped and rejects with an `isNotSentError`; with 0 it never waits. The default is the method's limit in the call
   * table; most methods have none and wait without a limit.
   */
  longestWaitMs?: number;
  /** Holds the request back until the next `sendWaitingRequests`. */
  postponeSending?: boolean;
  /** Doesn't report an error to `onRequestError`; the caller still gets it. */
  suppressError?: boolean;
};

/** A failed request with all its parameters, secrets included. Never log it. */
export type RequestFailure = {
  message: { method: string; params?: MessageParams };
  response: { error: JsonRpcError };
};

export type ConnectionCallbacks = {
  /** Each time the connection has opened. */
  onConnect?: (event: { details: ConnectionDetails }) => unknown;
  /** After each close and each failed attempt to connect. */
  onDisconnect?: (details: ConnectionDetails, reason: string) => unknown;
  onRequestError?: (failure: RequestFailure) => unknown;
  onSubscriptionData?: (notification: WireNotification) => unknown;
};

export type FetchRequest = {
  baseUrl: string;
  path: string;
  /** GET by default. "post" sends the parameters as a JSON body. */
  method?: 'get' | 'post';
  headers?: Record<string, string>;
  params?: MessageParams;
};

export type RestAnswer<Result> = { result?: Result; error?: JsonRpcError };

export type ErrorLogEntry = { requestTimestamp?: number; method: string; code: number; reason?: string };

/** Receives the log lines. */
export type Logger = (date: Date, text: string) => void;
