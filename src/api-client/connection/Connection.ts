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
 * A JSON-RPC connection over a WebSocket. From `connect` until `disconnect` or `clean`, it reconnects automatically
 * after every break, without a limit.
 */
export class Connection {
  /** Prefix of this connection's log lines. */
  loggerName = 'Connection';
  details: ConnectionDetails | undefined;
  callbacks: ConnectionCallbacks = {};
  getConnectionDetails: () => Promise<ConnectionDetails> = () => Promise.reject(new Error('init() comes first'));
  /** How long requests may wait for the connection, by method. Methods that aren't listed wait without a limit. */
  longestWaits: ReadonlyMap<string, number> = new Map();
  readonly timer = new Timer();
  readonly timings = {
    openTimeoutMs: 10_000,
    requestTimeoutMs: 15_000,
    /** Timeout of requests about channels, which are retried. */
    channelTimeoutMs: 5_000,
    /** Pause before a refused channel is requested again. It doubles with each refusal. */
    channelPauseMs: 1_000,
    /** After one to two of these without a message, a heartbeat is sent. */
    silenceMs: 3_000,
    /** How long its answer may take. After that, the connection counts as dead. */
    heartbeatMs: 5_000,
    firstPauseMs: 500,
    /** Short, as a user may wait in front of the app to close a position. */
    longestPauseMs: 8_000,
    /** An attempt to connect that takes longer than this is given up when there is reason to believe in a new one. */
    hangingAfterMs: 1_000,
    /** After a connection that lasted this long, reconnecting starts with the short pause again. */
    stableAfterMs: 10_000,
  };

  private readonly logger: Logger | undefined;
  protected readonly requests = new Requests((text) => this.socket?.send(text));
  private readonly errorLogs: ErrorLogEntry[] = [];
  private socket: Socket | undefined;
  private opening: Promise<boolean> | undefined;
  /** When the handshake was done and waiting requests were sent. Monotonic, as the phone's clock can be changed. */
  private readyAt: number | undefined;
  /** Number of the latest attempt to connect. Older ones notice by it that they are out of date. */
  private attempt = 0;
  private attemptedAt = 0;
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

  /** Resolves whether the first attempt succeeded. If not, further ones follow automatically. */
  connect(): Promise<boolean> {
    this.isWanted = true;
    this.isCleaned = false;
    if (this.isOpen) return Promise.resolve(true);
    this.timer.clear(REOPEN_TIMER);
    if (!this.opening) {
      this.attemptedAt = performance.now();
      this.opening = Promise.resolve(++this.attempt).then((attempt) => this.open(attempt));
    }
    return this.opening;
  }

  /** Closes the connection and stops reconnecting. Waiting requests stay, and are sent after the next `connect`. */
  disconnect(): void {
    this.end('disconnect');
  }

  /** Closes the connection, stops its timers and fails its waiting requests. `connect` starts it again. */
  clean(): void {
    this.isCleaned = true;
    this.end('clean');
    this.timer.clearAll();
    this.requests.failWaiting();
  }

  /** Closes the connection, which then reconnects after the usual pause. */
  reopen(reason: string): void {
    this.socket?.close(reason);
  }

  /**
   * For when the app comes to the foreground or the network is back: checks whether the connection is still alive, or
   * reconnects at once. Further attempts then follow after short pauses again.
   */
  wakeUp(): void {
    if (this.isOpen) this.socket?.checkNow();
    else if (this.isWanted) {
      this.pauses = 0;
      if (performance.now() - this.attemptedAt > this.timings.hangingAfterMs) this.giveUp('hanging');
      this.openAgain();
    }
  }

  /** Ends the pause between two attempts to connect, as the next one will probably succeed. */
  endPause(): void {
    if (this.timer.exists(REOPEN_TIMER)) this.openAgain();
  }

  /**
   * Sends a request, or lets it wait while the connection isn't open. Resolves with the result; rejects with the
   * exchange's `JsonRpcError`, or with one of the app's own from `apiErrors`.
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

  /** Sends an HTTP request. Resolves with the parsed body, or undefined if there was no usable answer. */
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

  /** Whether a request has to wait although the connection is open. */
  protected mustWait(_method: string): boolean {
    return false;
  }

  /** The user that a request belongs to. It is dropped when they log out. */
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
    // Random, so that not all devices reconnect at the same moment
    const pauseMs = Math.min(longestPauseMs, firstPauseMs * 2 ** this.pauses++) * (0.5 + Math.random() / 2);
    this.timer.set(REOPEN_TIMER, 'timeout', () => this.openAgain(), pauseMs);
  }

  private openAgain(): void {
    this.connect().catch((error) => this.log(`no connection details: ${describeError(error)}`));
  }

  private end(reason: string): void {
    this.isWanted = false;
    this.giveUp(reason);
  }

  /** Closes the connection, or ends the attempt to open it. */
  private giveUp(reason: string): void {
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
    // Before the requests fail, because a logout is completed by the close
    this.report('onDisconnect', () => this.callbacks.onDisconnect?.(details, reason));
    this.requests.failUnanswered();
    this.openLater();
  }

  private onFrame(text: string): void {
    const message = readFrame(text);
    // It may have been an answer or a price update, so reconnect and load again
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
    // A request without an answer may have succeeded, so only its caller decides what to report
    if (isQuiet || this.isCleaned || isNoAnswerError(error) || isUserGoneError(error)) return;
    this.report('onRequestError', () => {
      return this.callbacks.onRequestError?.({ message: { method, params }, response: { error } });
    });
  }

  /** Runs a callback. Its errors are logged and don't affect the connection. */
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
