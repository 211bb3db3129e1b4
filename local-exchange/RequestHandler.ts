/*
 * Turns one request into an answer: logs it, looks for a matching fault, runs the method and then
 * waits until the answer may go out. A fault can replace the method's run, change its result,
 * delay the answer or swallow it. Errors thrown on the way become error answers.
 */
import type { JsonRpcError } from '../src/api-client/types/errors.ts';
import type { Account } from './accounts/Account.ts';
import type { Connection } from './Connection.ts';
import type { Exchange } from './Exchange.ts';
import { ExchangeError } from './ExchangeError.ts';
import type { Fault } from './Faults.ts';
import type { MethodTable } from './methods/MethodTable.ts';
import type { ReceivedRequest } from './Traffic.ts';

export type Answer = { result: unknown } | { error: JsonRpcError };

/** Runs the methods, with the faults that tests have switched on. */
export class RequestHandler {
  private readonly exchange: Exchange;
  private readonly methods: MethodTable;

  constructor(exchange: Exchange, methods: MethodTable) {
    this.exchange = exchange;
    this.methods = methods;
  }

  /** Returns undefined if a fault swallows the answer. */
  async answer(connection: Connection, name: string, params: unknown): Promise<Answer | undefined> {
    const { traffic, faults } = this.exchange;
    // Drops one leading slash, so "/public/test" is logged, matched against faults and looked up
    // as "public/test".
    const method = name.replace(/^\//, '');
    const request = traffic.receive(method, params);
    // Taken before the first `await`, so a fault with `once` can't hit a second request that
    // arrives meanwhile.
    const fault = faults.take(method, params);
    if (fault?.isIgnored) return undefined;
    const answer = await this.faultyAnswer(fault, () => this.run(connection, method, params, request));
    // Noted before the wait below, so the log shows the error code even while the answer is held
    // or if it gets lost.
    if ('error' in answer) request.error = answer.error.code;
    await faults.release(fault);
    return fault?.isLost ? undefined : answer;
  }

  private async faultyAnswer(fault: Fault | undefined, run: () => Promise<Answer>): Promise<Answer> {
    if (fault?.error) return { error: fault.error };
    // Tests for the key, not the value, so that a fault with `result: null` counts.
    if (fault && 'result' in fault) return { result: fault.result };
    const answer = await run();
    if (!fault?.without || 'error' in answer) return answer;
    // Changes a copy, not the method's own object. The undefined member vanishes when the answer
    // is written as JSON.
    return { result: { ...(answer.result as object), [fault.without]: undefined } };
  }

  private async run(
    connection: Connection,
    method: string,
    params: unknown,
    request: ReceivedRequest,
  ): Promise<Answer> {
    try {
      // Own keys only: an inherited name such as "toString" is refused, too.
      if (!Object.hasOwn(this.methods, method)) throw new ExchangeError(-32601, 'Method not found');
      // The cast holds because only private methods read the account
      const account = (
        /^\/?private\//.test(method) ? this.exchange.sessions.ofAccessToken(connection.accessToken).account : undefined
      ) as Account;
      if (account) request.account = account.username;
      // A method that returns nothing answers null, since JSON would drop an undefined `result`.
      return { result: (await this.methods[method]?.(params ?? {}, { method, connection, account })) ?? null };
    } catch (error) {
      if (error instanceof ExchangeError) return { error: error.error };
      console.error(`${method} failed:`, error);
      return { error: { code: -32603, message: 'Internal error' } };
    }
  }
}
