import type { RandomBytes } from '../auth/srp.ts';
import { noAnswerError } from '../connection/apiErrors.ts';
import type { MessageOptions, MessageParams, RestAnswer } from '../connection/connectionTypes.ts';
import type { SecurityKeyAuthorization, SecurityKeyRequirement } from '../types/security.ts';
import type { TokenSetRecord } from '../types/tokens.ts';

/** The part of the main connection that the calls use. */
export type CallConnection = {
  sendMessage(method: string, params?: MessageParams, options?: MessageOptions): Promise<unknown>;
  /** An HTTP request with the access token. Resolves with the body, or undefined if there was no usable answer. */
  fetch(request: { path: string; method?: 'post'; params?: MessageParams }): Promise<RestAnswer<unknown> | undefined>;
  getRestApiEndpoint(): string;
  getAuthData(): TokenSetRecord | null;
  randomBytes: RandomBytes;
};

/** One row of the call table, which becomes a method of the client. */
export type Row<Operation> = {
  wireMethods: readonly string[];
  /**
   * It trades, moves funds or changes an order. It never waits for a connection, as prices may have changed by then.
   */
  movesMoney: boolean;
  /** `MessageOptions.longestWaitMs` of its methods. */
  longestWaitMs?: number;
  operationOf: (connection: CallConnection) => Operation;
};

type Marks = Partial<Pick<Row<unknown>, 'movesMoney' | 'longestWaitMs'>>;

/** For changes that must not be applied later on: they fail at once without a connection. */
export const AT_ONCE: Marks = { longestWaitMs: 0 };
/** For cancels, which may wait a moment. Much later, the user may want to keep the order. */
export const SOON: Marks = { longestWaitMs: 5_000 };

type ArgumentsOf<Params> = undefined extends Params ? [params?: Params] : [params: Params];

/** The one place where an answer gets its type. It isn't checked at runtime. */
export function send<Result>(
  connection: CallConnection,
  method: string,
  params?: MessageParams,
  options?: MessageOptions,
): Promise<Result> {
  return connection.sendMessage(method, params, options) as Promise<Result>;
}

/** Like `send`, for a list. A record in its place counts as an empty answer, because no caller checks what it gets. */
export async function sendForList<Item>(
  connection: CallConnection,
  method: string,
  params?: MessageParams,
): Promise<Item[]> {
  const answer = await send<Item[]>(connection, method, params);
  if (typeof answer === 'object' && answer !== null && !Array.isArray(answer)) throw noAnswerError('empty');
  return answer;
}

/** A call that sends its argument unchanged. No screen uses the calls without types yet. */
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

/** A call without parameters. It ignores arguments, such as the event of an event handler. */
export function ask<Result = unknown>(method: string, marks?: Marks): Row<() => Promise<Result>> {
  return own([method], (connection) => () => send(connection, method), marks);
}

/** Like `call`, for a list. */
export const callList = <Params extends MessageParams | undefined, Item>(method: string) =>
  own(
    [method],
    (connection) =>
      (...args: ArgumentsOf<Params>) =>
        sendForList<Item>(connection, method, args[0]),
  );

/** Like `ask`, for a list. */
export const askList = <Item>(method: string) =>
  own([method], (connection) => () => sendForList<Item>(connection, method));

/**
 * A call for which the exchange may ask for a second factor. It is then sent again with the authorization added to the
 * parameters.
 */
export function callWithSecurityKey<Params extends MessageParams, Result = unknown>(method: string, marks?: Marks) {
  return call<Params & Partial<SecurityKeyAuthorization>, Result | SecurityKeyRequirement>(method, marks);
}

/** An HTTP POST that resolves with the whole body. It doesn't reject: check `error` in the body. */
export function post<Params extends MessageParams = MessageParams, Result = unknown>(
  path: string,
): Row<(params: Params) => Promise<RestAnswer<Result> | undefined>> {
  return own([path], (connection) => (params) => fetchBody<Result>(connection, { path, method: 'post', params }));
}

/** Like `post`, but a GET without parameters. */
export function get<Result = unknown>(path: string): Row<() => Promise<RestAnswer<Result> | undefined>> {
  return own([path], (connection) => () => fetchBody<Result>(connection, { path }));
}

export function fetchBody<Result>(
  connection: CallConnection,
  request: Parameters<CallConnection['fetch']>[0],
): Promise<RestAnswer<Result> | undefined> {
  return connection.fetch(request) as Promise<RestAnswer<Result> | undefined>;
}

/** A call with its own implementation. `wireMethods` lists all methods that it may send. */
export function own<Operation>(
  wireMethods: readonly string[],
  operationOf: (connection: CallConnection) => Operation,
  { movesMoney = false, longestWaitMs = movesMoney ? 0 : undefined }: Marks = {},
): Row<Operation> {
  return { wireMethods, movesMoney, longestWaitMs, operationOf };
}
