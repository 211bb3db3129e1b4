import type { Connection } from './Connection.ts';
import { nextOrderBook, type OrderBookRecord } from './OrderBook.ts';
import { SUBSCRIBE, UNSUBSCRIBE, type WireBook, type WireNotification } from './wire.ts';

const LONGEST_PAUSE_MS = 30_000;

export type ChannelNotification<Data = unknown> = { channel: string; data: Data };

/** A channel that the exchange was asked for, with its state so far. */
type Feed = {
  last?: ChannelNotification;
  /** The latest request about it, until its answer. */
  request?: Promise<void>;
  /** The exchange refused it, or said nothing. It is asked for again after a pause. */
  isRefused?: boolean;
  /** What comes is no longer usable: the channel has to end and to start again. */
  isStale?: boolean;
  /** The exchange was asked to end it, and may not have got to that. */
  isEnding?: boolean;
};

export type FeedRules = {
  /** Whether the present session lets a channel be asked for. */
  mayRead?: (channel: string) => boolean;
  /** The exchange doesn't send a channel that it was asked for: what came before is no longer current. */
  onLost?: (channel: string) => void;
  /** It sends a channel again that was lost or went down with the connection. */
  onResumed?: (channel: string) => void;
};

/**
 * The channels of one connection. It keeps what the exchange sends equal to what is wanted, with few requests, and
 * makes books and tickers whole from the parts that come. The exchange takes the requests of a connection in their
 * order, so none has to wait for the answer to another, but a channel that starts again waits for the end of what came
 * before.
 */
export class ChannelFeeds {
  private readonly connection: Connection;
  private readonly access: 'public' | 'private';
  private readonly rules: FeedRules;
  private readonly wanted = new Set<string>();
  private feeds = new Map<string, Feed>();
  /** Wanted channels that may have had something to report while they were not sent. */
  private interrupted = new Set<string>();
  private isUp = false;
  private hasBeenUp = false;
  /** The connection has been away for so long that its losses were reported. */
  private isAway = false;
  private adjusting: Promise<void> | undefined;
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
    this.adjust();
  }

  drop(channel: string): void {
    this.wanted.delete(channel);
    this.adjust();
  }

  /** Resolves when the exchange sends the channel, or didn't want to at first. */
  async settled(channel: string): Promise<void> {
    await this.adjusting;
    const request = this.feeds.get(channel)?.request;
    if (!request) return;
    await request;
    await this.settled(channel);
  }

  isLost(channel: string): boolean {
    return this.isAway || (this.feeds.get(channel)?.isRefused ?? false);
  }

  lastOf(channel: string): ChannelNotification | undefined {
    return this.feeds.get(channel)?.last;
  }

  /** The connection is new: the exchange has forgotten every subscription. */
  renew(): void {
    this.connection.timer.clear(this.breakTimer);
    this.feeds = new Map();
    if (this.hasBeenUp) this.interrupted = new Set(this.wanted);
    this.isUp = true;
    this.isAway = false;
    this.hasBeenUp = true;
    this.adjust();
  }

  /** The connection speaks for another session now: what came before is not its own, and it has other rights. */
  startAfresh(): void {
    for (const feed of this.feeds.values()) end(feed);
    this.adjust();
  }

  /**
   * The connection is gone, and with it all that was known. Listeners hear of it only when it doesn't come back soon.
   */
  forget(): void {
    // each further attempt that fails ends here, too
    if (!this.isUp) return;
    this.isUp = false;
    this.feeds = new Map();
    const { timer, timings } = this.connection;
    const reportLosses = () => {
      this.isAway = true;
      for (const channel of this.wanted) this.rules.onLost?.(channel);
    };
    timer.set(this.breakTimer, 'timeout', reportLosses, timings.channelTimeoutMs);
  }

  /** Takes one notification in and gives what its listeners get, or nothing while a part of it is missing. */
  take({ params: { channel, type, data } }: WireNotification): ChannelNotification | undefined {
    const feed = this.feeds.get(channel);
    if (!feed || feed.isStale || feed.isEnding) return undefined;
    const previous = type === 'partial' ? feed.last?.data : undefined;
    if (type === 'partial' && !previous) return undefined;
    if (channel.startsWith('book.')) {
      const book = previous as OrderBookRecord | undefined;
      const change = data as WireBook;
      if (book && change.prev_change_id !== book.change_id) {
        end(feed);
        this.adjust();
        return undefined;
      }
      feed.last = { channel, data: nextOrderBook(book, change) };
    } else feed.last = { channel, data: previous ? { ...previous, ...(data as object) } : data };
    if (feed.isRefused) {
      // the answer got lost, not the request
      feed.isRefused = false;
      this.reportResumed(channel);
    }
    return feed.last;
  }

  private adjust(): void {
    // a screen changes many channels in one go
    this.adjusting ??= Promise.resolve().then(() => {
      this.adjusting = undefined;
      if (this.isUp) this.askForChanges();
    });
  }

  private askForChanges(): void {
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
      this.adjust();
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
        // in halves, because one of them may be what the exchange refuses all of them for
        const half = Math.ceil(channels.length / 2);
        for (const part of [channels.slice(0, half), channels.slice(half)]) {
          if (part.length) this.subscribe(part, failures + 1);
        }
      },
      pauseMs,
    );
  }

  /**
   * Sends a request about channels. `onEnd` gets those that nothing newer was asked for, and no answer if none came.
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
    // one that waited through a break would come beside the renewal of all channels
    const options = { timeout: this.connection.timings.channelTimeoutMs, longestWaitMs: 0 };
    const request = this.connection.sendMessage(method, { channels }, options).then(finish, () => finish());
    for (const [channel, feed] of feeds) this.feeds.set(channel, Object.assign(feed, { request }));
  }
}

function end(feed: Feed): void {
  feed.isStale = true;
  feed.last = undefined;
}

/** Whether an answer says that a channel is on. An exchange that lists none takes all of them. */
function isListed(channel: string, answer: unknown): boolean {
  return Array.isArray(answer) ? answer.includes(channel) : answer !== undefined && answer !== null;
}
