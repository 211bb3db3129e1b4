import type { Connection } from './Connection.ts';
import { nextOrderBook, type OrderBookRecord } from './OrderBook.ts';
import { SUBSCRIBE, UNSUBSCRIBE, type WireBook, type WireNotification } from './wire.ts';

const LONGEST_PAUSE_MS = 30_000;

export type ChannelNotification<Data = unknown> = { channel: string; data: Data };

/** The state of a channel for which a request was sent. */
type Feed = {
  last?: ChannelNotification;
  /** The latest request about the channel, until it is answered. */
  request?: Promise<void>;
  /** The exchange refused the subscription, or didn't answer. It is retried after a pause. */
  isRefused?: boolean;
  /** Its notifications are no longer usable: the channel has to be unsubscribed and subscribed again. */
  isStale?: boolean;
  /** An unsubscribe request was sent and isn't answered yet. */
  isEnding?: boolean;
};

export type FeedRules = {
  /** Whether the current session may subscribe to a channel. */
  mayRead?: (channel: string) => boolean;
  /** A wanted channel isn't being sent, so its last data are out of date. */
  onLost?: (channel: string) => void;
  /** A channel is sent again after it was lost, or after a break of the connection. */
  onResumed?: (channel: string) => void;
};

/**
 * The channel subscriptions of one connection. It subscribes and unsubscribes in batches until the exchange sends
 * exactly the wanted channels, and applies partial updates of books and tickers to the last full state. The exchange
 * handles the requests of a connection in order, so they don't wait for each other's answers. Only a channel that is
 * restarted waits until it is unsubscribed.
 */
export class ChannelFeeds {
  private readonly connection: Connection;
  private readonly access: 'public' | 'private';
  private readonly rules: FeedRules;
  private readonly wanted = new Set<string>();
  private feeds = new Map<string, Feed>();
  /** Wanted channels that may have missed notifications while they were not sent. */
  private interrupted = new Set<string>();
  private isUp = false;
  private hasBeenUp = false;
  /** The connection has been down for so long that all its channels were reported as lost. */
  private isLossReported = false;
  private scheduledSync: Promise<void> | undefined;
  private pauses = 0;
  private readonly breakTimer: string;

  constructor(connection: Connection, access: 'public' | 'private', rules: FeedRules = {}) {
    this.connection = connection;
    this.access = access;
    this.rules = rules;
    this.breakTimer = `${access}_break`;
  }

  want(channel: string): void {
    if (!this.wanted.has(channel)) this.interrupted.delete(channel);
    this.wanted.add(channel);
    this.scheduleSync();
  }

  drop(channel: string): void {
    this.wanted.delete(channel);
    this.scheduleSync();
  }

  /** Resolves when the exchange sends the channel, or has refused it once. */
  async settled(channel: string): Promise<void> {
    await this.scheduledSync;
    const request = this.feeds.get(channel)?.request;
    if (!request) return;
    await request;
    await this.settled(channel);
  }

  isLost(channel: string): boolean {
    return this.isLossReported || (this.feeds.get(channel)?.isRefused ?? false);
  }

  lastOf(channel: string): ChannelNotification | undefined {
    return this.feeds.get(channel)?.last;
  }

  /** Subscribes again on a new connection, for which the exchange has no subscriptions yet. */
  renew(): void {
    this.connection.timer.clear(this.breakTimer);
    this.feeds = new Map();
    if (this.hasBeenUp) this.interrupted = new Set(this.wanted);
    this.isUp = true;
    this.isLossReported = false;
    this.hasBeenUp = true;
    this.scheduleSync();
  }

  /** Restarts all channels for a new session: the old data aren't its own, and its rights may differ. */
  restart(): void {
    for (const feed of this.feeds.values()) end(feed);
    this.scheduleSync();
  }

  /**
   * Drops all data of a closed connection. Listeners hear of the loss only if it doesn't reconnect soon, but at once if
   * the connection had fallen silent: their data are old by then.
   */
  forget(hadFallenSilent = false): void {
    // Also called after each failed attempt to reconnect
    if (!this.isUp) return;
    this.isUp = false;
    this.feeds = new Map();
    const { timer, timings } = this.connection;
    const reportLosses = () => {
      this.isLossReported = true;
      for (const channel of this.wanted) this.rules.onLost?.(channel);
    };
    if (hadFallenSilent) reportLosses();
    else timer.set(this.breakTimer, 'timeout', reportLosses, timings.channelTimeoutMs);
  }

  /** Applies a notification. Returns what the listeners get, or undefined while the full state isn't known. */
  applyNotification({ params: { channel, type, data } }: WireNotification): ChannelNotification | undefined {
    const feed = this.feeds.get(channel);
    if (!feed || feed.isStale || feed.isEnding) return undefined;
    const previous = type === 'partial' ? feed.last?.data : undefined;
    if (type === 'partial' && !previous) return undefined;
    if (channel.startsWith('book.')) {
      const book = previous as OrderBookRecord | undefined;
      const change = data as WireBook;
      if (book && change.prev_change_id !== book.change_id) {
        end(feed);
        this.scheduleSync();
        return undefined;
      }
      feed.last = { channel, data: nextOrderBook(book, change) };
    } else feed.last = { channel, data: previous ? { ...previous, ...(data as object) } : data };
    if (feed.isRefused) {
      // The exchange did get the request, only its answer was lost
      feed.isRefused = false;
      this.reportResumed(channel);
    }
    return feed.last;
  }

  private scheduleSync(): void {
    // Collects the changes of one moment, as a screen often changes many channels at once
    this.scheduledSync ??= Promise.resolve().then(() => {
      this.scheduledSync = undefined;
      if (this.isUp) this.sync();
    });
  }

  private sync(): void {
    const isWanted = (channel: string) => this.wanted.has(channel) && (this.rules.mayRead?.(channel) ?? true);
    const surplus: string[] = [];
    for (const [channel, feed] of this.feeds) {
      if (feed.isEnding || (isWanted(channel) && !feed.isStale)) continue;
      if (feed.isRefused) this.feeds.delete(channel);
      else surplus.push(channel);
    }
    if (surplus.length) this.unsubscribe(surplus);
    const missing = [...this.wanted].filter((channel) => isWanted(channel) && !this.feeds.has(channel));
    if (missing.length) this.subscribe(missing);
  }

  private unsubscribe(channels: string[]): void {
    this.request(UNSUBSCRIBE[this.access], channels, { isEnding: true }, (feeds, answer) => {
      for (const [channel] of feeds) {
        this.feeds.delete(channel);
        if (answer === undefined) this.reportLoss(channel);
      }
      this.scheduleSync();
    });
  }

  private subscribe(channels: string[], failures = 0): void {
    this.request(SUBSCRIBE[this.access], channels, {}, (feeds, answer) => {
      const refused = feeds.filter(([channel, { last }]) => !last && !isListed(channel, answer));
      for (const [channel, feed] of refused) {
        feed.isRefused = true;
        this.reportLoss(channel);
      }
      if (refused.length) this.subscribeLater(refused, failures);
      for (const [channel, feed] of feeds) if (!feed.isRefused && !feed.isStale) this.reportResumed(channel);
    });
  }

  private reportLoss(channel: string): void {
    this.interrupted.add(channel);
    this.rules.onLost?.(channel);
  }

  private reportResumed(channel: string): void {
    if (this.interrupted.delete(channel)) this.rules.onResumed?.(channel);
  }

  private subscribeLater(refused: [string, Feed][], failures: number): void {
    const { timer, timings } = this.connection;
    const pauseMs = Math.min(timings.channelPauseMs * 2 ** failures, LONGEST_PAUSE_MS);
    const name = `${this.access}_subscribe_${this.pauses++}`;
    timer.set(
      name,
      'timeout',
      () => {
        timer.clear(name);
        const due = refused.filter(([channel, feed]) => this.feeds.get(channel) === feed && !feed.last);
        const channels = due.map(([channel]) => channel);
        // In halves, to find a single channel for which the exchange refuses the whole request
        const half = Math.ceil(channels.length / 2);
        for (const part of [channels.slice(0, half), channels.slice(half)]) {
          if (part.length) this.subscribe(part, failures + 1);
        }
      },
      pauseMs,
    );
  }

  /**
   * Sends a request about channels. `onEnd` gets those without a newer request, and the answer if there was one.
   */
  private request(
    method: string,
    channels: string[],
    state: Feed,
    onEnd: (feeds: [string, Feed][], answer?: unknown) => void,
  ): void {
    const feeds = channels.map((channel): [string, Feed] => [channel, { ...state }]);
    const finish = (answer?: unknown) => {
      const current = feeds.filter(([channel, feed]) => this.feeds.get(channel) === feed);
      for (const [, feed] of current) feed.request = undefined;
      onEnd(current, answer);
    };
    // Must not wait for a connection: after a break, all channels are requested anyway
    const options = { timeout: this.connection.timings.channelTimeoutMs, longestWaitMs: 0 };
    const request = this.connection.sendMessage(method, { channels }, options).then(finish, () => finish());
    for (const [channel, feed] of feeds) this.feeds.set(channel, Object.assign(feed, { request }));
  }
}

function end(feed: Feed): void {
  feed.isStale = true;
  feed.last = undefined;
}

/** Whether an answer confirms a channel. One that isn't a list confirms all of them. */
function isListed(channel: string, answer: unknown): boolean {
  return Array.isArray(answer) ? answer.includes(channel) : answer !== undefined && answer !== null;
}
