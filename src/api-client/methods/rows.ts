import type { RandomBytes } from '../auth/srp.ts';
import type { MessageOptions, MessageParams, RestAnswer } from '../connection/connectionTypes.ts';
import type { SecurityKeyAuthorization, SecurityKeyRequirement } from '../types/security.ts';
import type { TokenSetRecord } from '../types/tokens.ts';

/** What the calls need of the main connection. */
export type CallConnection = {
  sendMessage(method: string, params?: MessageParams, options?: MessageOptions): Promise<unknown>;
  /** An HTTP request with the access token; resolves the body, or nothing when none was obtained. */
  fetch(request: { path: string; method?: 'post'; params?: MessageParams }): Promise<RestAnswer<unknown> | undefined>;
  getRestApiEndpoint(): string;
  getAuthData(): TokenSetRecord | null;
  randomBytes: RandomBytes;
};

/** One operation of the client. */
export type Row<Operation> = {
  wireMethods: readonly string[];
  /** It trades, moves funds or changes an order, so it must not wait for a connection and go out at another price. */
  movesMoney: boolean;
  /** `MessageOptions.longestWaitMs` of its methods. */
  longestWaitMs?: number;
  operationOf: (connection: CallConnection) => Operation;
};

type Marks = Partial<Pick<Row<unknown>, 'movesMoney' | 'longestWaitMs'>>;

/** For what the user changes now or not at all. */
export const AT_ONCE: Marks = { longestWaitMs: 0 };
/** A cancel is worth a moment of waiting. One that came much later would take an order that the user wants by then. */
export const SOON: Marks = { longestWaitMs: 5_000 };

type ArgumentsOf<Params> = undefined extends Params ? [params?: Params] : [params: Params];

/** The one place where an answer gets its type: the exchange is taken at its word. */
export function send<Result>(
  connection: CallConnection,
  method: string,
  params?: MessageParams,
  options?: MessageOptions,
): Promise<Result> {
  return connection.sendMessage(method, params, options) as Promise<Result>;
}

/** Sends its one argument unchanged. Without types it is a call that no screen makes yet. */
export function call<Params extends MessageParams | undefined = MessageParams | undefined, Result = unknown>(
  method: string,
  { timeout, ...marks }: Marks & { timeout?: number } = {},
): Row<(...args: ArgumentsOf<Params>) => Promise<Result>> {
  const options = timeout === undefined ? undefined : { timeout };
  return own(
    [method],
    (connection) =>
      (...args) =>
        send(connection, method, args[0], options),
    marks,
  );
}

/** Takes nothing and sends no parameters, whatever it is called with. */
export function ask<Result = unknown>(method: string, marks?: Marks): Row<() => Promise<Result>> {
  return own([method], (connection) => () => send(connection, method), marks);
}

/**
 * A call that the exchange may answer with the demand for a security key. It is then sent again with the
 * authorization laid over the parameters.
 */
export function callWithSecurityKey<Params extends MessageParams, Result = unknown>(method: string, marks?: Marks) {
  return call<Params & Partial<SecurityKeyAuthorization>, Result | SecurityKeyRequirement>(method, marks);
}

/** An HTTP call that resolves the whole body: a failure is its `error` member, not a rejection. */
export function post<Params extends MessageParams = MessageParams, Result = unknown>(
  path: string,
): Row<(params: Params) => Promise<RestAnswer<Result> | undefined>> {
  return own([path], (connection) => (params) => fetchBody<Result>(connection, { path, method: 'post', params }));
}

/** The same by GET, without parameters. */
export function get<Result = unknown>(path: string): Row<() => Promise<RestAnswer<Result> | undefined>> {
  return own([path], (connection) => () => fetchBody<Result>(connection, { path }));
}

export function fetchBody<Result>(
  connection: CallConnection,
  request: Parameters<CallConnection['fetch']>[0],
): Promise<RestAnswer<Result> | undefined> {
  return connection.fetch(request) as Promise<RestAnswer<Result> | undefined>;
}

/** An operation with a way of its own; `wireMethods` are all those that it may send. */
export function own<Operation>(
  wireMethods: readonly string[],
  operationOf: (connection: CallConnection) => Operation,
  { movesMoney = false, longestWaitMs = movesMoney ? 0 : undefined }: Marks = {},
): Row<Operation> {
  return { wireMethods, movesMoney, longestWaitMs, operationOf };
}
