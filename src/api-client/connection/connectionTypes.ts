import type { JsonRpcError } from '../types/errors.ts';
import type { WireNotification } from './wire.ts';

export type ConnectionType = 'main' | 'public' | 'history';

/** Addresses for one kind of use; one that has no use for an address leaves it empty. */
export type ConnectionDetails = {
  type: ConnectionType;
  restEndpoint: string;
  wsEndpoint: string;
  /** Tried when `wsEndpoint` can't be reached. */
  wsFallbackEndpoint?: string;
};

export type MessageParams = Record<string, unknown>;

export type MessageOptions = {
  /** Milliseconds from the sending to the answer; 0 waits until the connection closes. */
  timeout?: number;
  /**
   * Milliseconds that the request may wait for a connection and, if it is private, for a login. Then it is dropped for
   * good and rejects with an `isNotSentError`; 0 refuses it at once. Without a value the method's own limit counts,
   * which stands in the call table; most methods have none and wait for as long as it takes.
   */
  longestWaitMs?: number;
  /** Keeps the request until the next `sendWaitingRequests`. */
  postponeSending?: boolean;
  /** Keeps a failure from `onRequestError`; the caller still gets it. */
  suppressError?: boolean;
};

/** A failed request with all its parameters, secrets included: for the app's reaction, never for a log. */
export type RequestFailure = {
  message: { method: string; params?: MessageParams };
  response: { error: JsonRpcError };
};

export type ConnectionCallbacks = {
  /** After every opening. */
  onConnect?: (event: { details: ConnectionDetails }) => unknown;
  /** After every close and every failed attempt to open. */
  onDisconnect?: (details: ConnectionDetails, reason: string) => unknown;
  onRequestError?: (failure: RequestFailure) => unknown;
  onSubscriptionData?: (notification: WireNotification) => unknown;
};

export type FetchRequest = {
  baseUrl: string;
  path: string;
  /** GET without one. "post" sends the parameters as a JSON body. */
  method?: 'get' | 'post';
  headers?: Record<string, string>;
  params?: MessageParams;
};

export type RestAnswer<Result> = { result?: Result; error?: JsonRpcError };

export type ErrorLogEntry = { requestTimestamp?: number; method: string; code: number; reason?: string };

/** Where log lines go. */
export type Logger = (date: Date, text: string) => void;
