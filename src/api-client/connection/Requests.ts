import type { JsonRpcError } from '../types/errors.ts';
import { noAnswerError, notSentError, userGoneError } from './apiErrors.ts';
import type { MessageParams } from './connectionTypes.ts';
import type { WireAnswer, WireRequest } from './wire.ts';

export type OutgoingRequest = {
  method: string;
  params?: MessageParams;
  /** Time to wait for the answer; 0 for no limit. */
  timeoutMs: number;
  /** Time that the request may wait to be sent; `Infinity` for no limit. */
  longestWaitMs: number;
  /** The user that the request belongs to, if it is private. */
  user?: object | null;
  /** When the request was sent. */
  sentAt?: number;
  resolve: (result: unknown) => void;
  reject: (error: JsonRpcError) => void;
};

type WaitingRequest = { request: OutgoingRequest; until: number; timer?: ReturnType<typeof setTimeout> };

/** The requests of one connection: those waiting to be sent, and those waiting for an answer. */
export class Requests {
  private readonly write: (text: string) => void;
  private lastId = 0;
  private waiting: WaitingRequest[] = [];
  private readonly unanswered = new Map<number, { request: OutgoingRequest; timer?: ReturnType<typeof setTimeout> }>();

  constructor(write: (text: string) => void) {
    this.write = write;
  }

  /** Queues a request to be sent later. It fails at once if it may not wait. */
  wait(request: OutgoingRequest): void {
    const { longestWaitMs } = request;
    if (longestWaitMs <= 0) {
      request.reject(notSentError());
      return;
    }
    const one: WaitingRequest = { request, until: Date.now() + longestWaitMs };
    if (Number.isFinite(longestWaitMs)) one.timer = setTimeout(() => this.dropWaiting([one]), longestWaitMs);
    this.waiting.push(one);
  }

  send(request: OutgoingRequest): void {
    const id = ++this.lastId;
    const { method, params, timeoutMs } = request;
    const timer = timeoutMs
      ? setTimeout(() => this.removeUnanswered(id)?.reject(noAnswerError('timeout')), timeoutMs)
      : undefined;
    this.unanswered.set(id, { request, timer });
    request.sentAt = Date.now();
    const frame: WireRequest = { jsonrpc: '2.0', id, method, params };
    this.write(JSON.stringify(frame));
  }

  /** Sends the waiting requests in order, except those for which `mustWait` is true. */
  release(mustWait: (method: string) => boolean): void {
    const due = this.waiting.filter(({ request }) => !mustWait(request.method));
    this.waiting = this.waiting.filter((one) => !due.includes(one));
    for (const { request, until, timer } of due) {
      clearTimeout(timer);
      // Timers stop while the device sleeps, so check the time as well
      if (Date.now() > until) request.reject(notSentError());
      else this.send(request);
    }
  }

  receive({ id, result, error }: WireAnswer): void {
    const request = this.removeUnanswered(id);
    if (error) request?.reject(error);
    else request?.resolve(result);
  }

  /**
   * Fails all requests without an answer after a break. They are never sent again: the exchange may have carried them
   * out.
   */
  failUnanswered(): void {
    for (const id of [...this.unanswered.keys()]) this.removeUnanswered(id)?.reject(noAnswerError('connection_lost'));
  }

  failWaiting(): void {
    this.dropWaiting(this.waiting);
  }

  /** Fails the waiting requests of a user who has logged out. */
  failWaitingOf(user: object): void {
    this.dropWaiting(
      this.waiting.filter(({ request }) => request.user === user),
      userGoneError,
    );
  }

  private dropWaiting(dropped: readonly WaitingRequest[], error = notSentError): void {
    this.waiting = this.waiting.filter((one) => !dropped.includes(one));
    for (const { request, timer } of dropped) {
      clearTimeout(timer);
      request.reject(error());
    }
  }

  private removeUnanswered(id: number): OutgoingRequest | undefined {
    const sent = this.unanswered.get(id);
    clearTimeout(sent?.timer);
    this.unanswered.delete(id);
    return sent?.request;
  }
}
