import type { JsonRpcError } from '../types/errors.ts';
import { describeError, errorReason, isNoAnswerError, isUserGoneError, notSentError } from './apiErrors.ts';
import type {
  ConnectionCallbacks,
  ConnectionDetails,
  ErrorLogEntry,
  FetchRequest,
  Logger,
  MessageOptions,
  MessageParams,
  RestAnswer,
} from './connectionTypes.ts';
import { fetchJson } from './fetchJson.ts';
import { type OutgoingRequest, Requests } from './Requests.ts';
import { Socket } from './Socket.ts';
import { Timer } from './Timer.ts';
import { toQuery, type WireAnswer, type WireNotification } from './wire.ts';

const REOPEN_TIMER = 'reopen';
const LONGEST_ERROR_LOG = 200;

export function assertConnectionTypeIsMainOrPublic(type: string): asserts type is 'main' | 'public' {
  if (type !== 'main' && type !== 'public') throw new Error(`Connection type is neither main nor public: ${type}`);
}

/**
 * One JSON-RPC connection over a WebSocket. Between `connect` and `disconnect` or `clean` it opens itself again after
 * every break, for as long as it takes.
 */
export class Connection {
  /** Stands before this connection's log lines. */
  loggerName = 'Connection';
  details: ConnectionDetails | undefined;
  callbacks: ConnectionCallbacks = {};
  getConnectionDetails: () => Promise<ConnectionDetails> = () => Promise.reject(new Error('init() comes first'));
  /** `longestWaitMs` of methods that don't wait for as long as it takes. */
  longestWaits: ReadonlyMap<string, number> = new Map();
  readonly timer = new Timer();
  readonly timings = {
    openTimeoutMs: 10_000,
    requestTimeoutMs: 15_000,
    /** For requests about channels, which are asked for again. */
    channelTimeoutMs: 5_000,
    /** From the first refusal of a channel to the next request. Each further pause is twice as long. */
    channelPauseMs: 1_000,
    /** A silent connection is asked after one to two of these, and given up after one more. */
    heartbeatMs: 5_000,
    firstPauseMs: 500,
    longestPauseMs: 30_000,
    /** After a connection that was of use for this long, the first pause is short again. */
    stableAfterMs: 10_000,
  };

  private readonly logger: Logger | undefined;
  protected readonly requests = new Requests((text) => this.socket?.send(text));
  private readonly errorLogs: ErrorLogEntry[] = [];
  private socket: Socket | undefined;
  private opening: Promise<boolean> | undefined;
  /** Since when requests that waited may go out. Not by the clock, which can be set. */
  private readyAt: number | undefined;
  /** Counts up with each attempt and each end, so that an attempt sees that it was overtaken. */
  private attempt = 0;
  private pauses = 0;
  private isWanted = false;
  private isCleaned = false;

  constructor(logger?: Logger) {
    this.logger = logger;
  }

  init(setup: { callbacks: ConnectionCallbacks; getConnectionDetails: () => Promise<ConnectionDetails> }): void {
    this.callbacks = setup.callbacks;
    this.getConnectionDetails = setup.getConnectionDetails;
  }

  log(text: string): void {
    this.logger?.(new Date(), `[${this.loggerName}] ${text}`);
  }

  get isOpen(): boolean {
    return this.socket?.isOpen ?? false;
  }

  /** Resolves whether the first attempt opened the connection; when it didn't, further ones follow by themselves. */
  connect(): Promise<boolean> {
    this.isWanted = true;
    this.isCleaned = false;
    if (this.isOpen) return Promise.resolve(true);
    this.timer.clear(REOPEN_TIMER);
    this.opening ??= Promise.resolve(++this.attempt).then((attempt) => this.open(attempt));
    return this.opening;
  }

  /** Closes the connection for good; what waits to be sent goes on waiting for the next `connect`. */
  disconnect(): void {
    this.end('disconnect');
  }

  /** Ends everything of this connection. Only another `connect` brings it back. */
  clean(): void {
    this.isCleaned = true;
    this.end('clean');
    this.timer.clearAll();
    this.requests.failWaiting();
  }

  /** Closes the connection and lets it open again, with the usual pause. */
  reopen(reason: string): void {
    this.socket?.close(reason);
  }

  /**
   * For the moment when the app comes to the foreground: no more pause, and a look whether the connection still lives.
   */
  wakeUp(): void {
    if (this.isOpen) this.socket?.checkNow();
    else if (this.isWanted) this.openAgain();
  }

  /**
   * Sends one request. It resolves with the answer's result and rejects with a `JsonRpcError`: the exchange's own, or
   * one of `apiErrors`. While the connection isn't open, the request waits.
   */
  sendMessage<Result = unknown>(
    method: string,
    params?: MessageParams,
    {
      timeout = this.timings.requestTimeoutMs,
      longestWaitMs = this.longestWaits.get(method) ?? Number.POSITIVE_INFINITY,
      postponeSending = false,
      suppressError = false,
    }: MessageOptions = {},
  ): Promise<Result> {
    return new Promise((resolve, reject) => {
      const request: OutgoingRequest = {
        method,
        params,
        timeoutMs: timeout,
        longestWaitMs,
        user: this.userOf(method),
        resolve: (result) => resolve(result as Result),
        reject: (error) => {
          this.onRequestFailed(request, error, suppressError);
          reject(error);
        },
      };
      if (this.isOpen && !postponeSending) this.requests.send(request);
      else if (this.isCleaned) request.reject(notSentError());
      else this.requests.wait(request);
    });
  }

  /** Sends the requests that waited for the connection, except those that `mustWait` still holds back. */
  sendWaitingRequests(): void {
    if (!this.isOpen) return;
    this.readyAt ??= performance.now();
    this.requests.release((method) => this.mustWait(method));
  }

  /** Resolves the parsed body, or nothing when none came. */
  async fetch<Result = unknown>(request: FetchRequest): Promise<RestAnswer<Result> | undefined> {
    const { baseUrl, path, headers, params } = request;
    const isPost = request.method === 'post';
    const query = !isPost && params ? toQuery(params) : '';
    try {
      const { body } = await fetchJson<RestAnswer<Result>>(
        `${baseUrl}${path}${query && `?${query}`}`,
        this.timings.requestTimeoutMs,
        isPost
          ? {
              method: 'POST',
              headers: { 'Content-Type': 'application/json', ...headers },
              body: JSON.stringify(params ?? {}),
            }
          : { headers },
      );
      return body;
    } catch {
      this.log(`fetch ${path}: no answer`);
      return undefined;
    }
  }

  /** The latest failed requests, without their parameters. */
  getErrorLogs(): ErrorLogEntry[] {
    return [...this.errorLogs];
  }

  initiateOAuth(params: MessageParams): Promise<unknown> {
    return this.sendMessage('public/initiate_oauth', params);
  }

  /** Whether a waiting request has to wait on although the connection is open. */
  protected mustWait(_method: string): boolean {
    return false;
  }

  /** Whose request it is, so that it can be dropped with its user. */
  protected userOf(_method: string): object | null {
    return null;
  }

  private async open(attempt: number): Promise<boolean> {
    try {
      const details = await this.getConnectionDetails();
      if (attempt !== this.attempt) return false;
      this.details = details;
      for (const url of [details.wsEndpoint, details.wsFallbackEndpoint]) {
        if (url && (await this.openSocket(url, details))) {
          this.report('onConnect', () => this.callbacks.onConnect?.({ details }));
          return true;
        }
        if (attempt !== this.attempt) return false;
      }
      this.report('onDisconnect', () => this.callbacks.onDisconnect?.(details, 'not_opened'));
      return false;
    } finally {
      if (attempt === this.attempt) {
        this.opening = undefined;
        if (!this.isOpen) this.openLater();
      }
    }
  }

  private async openSocket(url: string, details: ConnectionDetails): Promise<boolean> {
    this.socket?.close('connection_lost');
    const socket = new Socket(
      url,
      { onFrame: (text) => this.onFrame(text), onClose: (reason) => this.onClose(details, reason) },
      this.timings,
    );
    this.socket = socket;
    const isOpen = (await socket.opened) && socket === this.socket;
    this.log(`${isOpen ? 'open' : 'not open'}: ${url}`);
    return isOpen;
  }

  private openLater(): void {
    if (!this.isWanted || this.opening) return;
    const { firstPauseMs, longestPauseMs } = this.timings;
    // spread, so that not every device comes back at the same moment
    const pauseMs = Math.min(longestPauseMs, firstPauseMs * 2 ** this.pauses++) * (0.5 + Math.random() / 2);
    this.timer.set(REOPEN_TIMER, 'timeout', () => this.openAgain(), pauseMs);
  }

  private openAgain(): void {
    this.connect().catch((error) => this.log(`no connection details: ${describeError(error)}`));
  }

  private end(reason: string): void {
    this.isWanted = false;
    this.attempt++;
    this.opening = undefined;
    this.timer.clear(REOPEN_TIMER);
    this.socket?.close(reason);
  }

  private onClose(details: ConnectionDetails, reason: string): void {
    this.log(`closed: ${reason}`);
    this.socket = undefined;
    if (this.readyAt !== undefined && performance.now() - this.readyAt > this.timings.stableAfterMs) this.pauses = 0;
    this.readyAt = undefined;
    // before the failures: a close can be what a request such as a logout waits for
    this.report('onDisconnect', () => this.callbacks.onDisconnect?.(details, reason));
    this.requests.failUnanswered();
    this.openLater();
  }

  private onFrame(text: string): void {
    const message = readFrame(text);
    // nobody knows what it said: an answer, or a price that is missing from now on
    if (!message) this.reopen('unreadable_frame');
    else if (!('method' in message)) this.requests.receive(message);
    else if (message.method === 'subscription') {
      this.report('onSubscriptionData', () => this.callbacks.onSubscriptionData?.(message));
    }
  }

  private onRequestFailed({ method, params, sentAt }: OutgoingRequest, error: JsonRpcError, isQuiet: boolean): void {
    this.errorLogs.push({
      requestTimestamp: sentAt ?? Date.now(),
      method,
      code: error.code,
      reason: errorReason(error),
    });
    if (this.errorLogs.length > LONGEST_ERROR_LOG) this.errorLogs.shift();
    // a request without an answer may have succeeded, so nothing reports it as failed but the rejection itself
    if (isQuiet || this.isCleaned || isNoAnswerError(error) || isUserGoneError(error)) return;
    this.report('onRequestError', () => {
      return this.callbacks.onRequestError?.({ message: { method, params }, response: { error } });
    });
  }

  /** Calls back without letting a failure there harm the connection. */
  private report(name: string, callback: () => unknown): void {
    const onFailure = (error: unknown) => console.error(`${name} failed: ${describeError(error)}`);
    try {
      Promise.resolve(callback()).catch(onFailure);
    } catch (error) {
      onFailure(error);
    }
  }
}

function readFrame(text: string): WireAnswer | WireNotification | null {
  try {
    const message = JSON.parse(text);
    if (typeof message !== 'object' || !message) return null;
    return message.method === 'subscription' && typeof message.params?.channel !== 'string' ? null : message;
  } catch {
    return null;
  }
}
