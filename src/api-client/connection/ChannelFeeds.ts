import { isNoAnswerError } from './apiErrors.ts';
import type { Connection } from './Connection.ts';
import { nextOrderBook, type OrderBook } from './OrderBook.ts';
import { SUBSCRIBE, UNSUBSCRIBE, type WireBook, type WireNotification } from './wire.ts';

export type ChannelNotification<Data = unknown> = { channel: string; data: Data };

/** A channel that the exchange was asked to send, with its state so far. A stale one has to be asked for anew. */
type Feed = { last?: ChannelNotification; isStale?: boolean };

/**
 * The channels of one connection. It keeps what the exchange sends equal to what is wanted, with as few requests as
 * possible, and makes books and tickers whole from the parts that come.
 */
export class ChannelFeeds {
  private readonly connection: Connection;
  private readonly access: 'public' | 'private';
  private readonly wanted = new Set<string>();
  private feeds = new Map<string, Feed>();
  /** Channels of the subscription request that is under way. */
  private asked: string[] = [];
  private isUp = false;
  private adjusting: Promise<void> | undefined;

  constructor(connection: Connection, access: 'public' | 'private') {
    this.connection = connection;
    this.access = access;
  }

  want(channel: string): void {
    this.wanted.add(channel);
    this.adjust();
  }

  drop(channel: string): void {
    this.wanted.delete(channel);
    this.adjust();
  }

  /** Resolves when the exchange sends what is wanted, or can't be asked. */
  async settled(): Promise<void> {
    await this.adjusting;
  }

  lastOf(channel: string): ChannelNotification | undefined {
    return this.feeds.get(channel)?.last;
  }

  /** The connection is new: the exchange has forgotten every subscription. */
  renew(): void {
    // a request that waited through the break still goes out
    this.feeds = new Map(this.asked.map((channel) => [channel, {}]));
    this.isUp = true;
    this.adjust();
  }

  /** The connection speaks for another account now: what came before is not its own. */
  startAfresh(): void {
    for (const channel of this.feeds.keys()) this.feeds.set(channel, { isStale: true });
    this.adjust();
  }

  /** The connection is gone, and with it all that was known. */
  forget(): void {
    this.isUp = false;
    this.feeds.clear();
  }

  /** Takes one notification in and gives what its listeners get, or nothing while a part of it is missing. */
  take({ params: { channel, type, data } }: WireNotification): ChannelNotification | undefined {
    const feed = this.feeds.get(channel);
    if (!feed || feed.isStale) return undefined;
    const previous = type === 'partial' ? feed.last?.data : undefined;
    if (type === 'partial' && !previous) return undefined;
    if (channel.startsWith('book.')) {
      const book = previous as OrderBook | undefined;
      const change = data as WireBook;
      if (book && change.prev_change_id !== book.change_id) {
        this.feeds.set(channel, { isStale: true });
        this.adjust();
        return undefined;
      }
      feed.last = { channel, data: nextOrderBook(book, change) };
    } else feed.last = { channel, data: previous ? { ...previous, ...(data as object) } : data };
    return feed.last;
  }

  private adjust(): void {
    this.adjusting ??= this.askForChanges();
  }

  private async askForChanges(): Promise<void> {
    // a screen changes many channels in one go
    await Promise.resolve();
    while (this.isUp) {
      const surplus = [...this.feeds].filter(([channel, { isStale }]) => isStale || !this.wanted.has(channel));
      const missing = [...this.wanted].filter((channel) => !this.feeds.has(channel));
      if (surplus.length) await this.unsubscribe(surplus.map(([channel]) => channel));
      else if (missing.length) await this.subscribe(missing);
      else break;
    }
    this.adjusting = undefined;
  }

  private async unsubscribe(channels: string[]): Promise<void> {
    for (const channel of channels) this.feeds.delete(channel);
    await this.connection.sendMessage(UNSUBSCRIBE[this.access], { channels }).catch(() => {});
  }

  private async subscribe(channels: string[]): Promise<void> {
    for (const channel of channels) this.feeds.set(channel, {});
    this.asked = channels;
    try {
      await this.connection.sendMessage(SUBSCRIBE[this.access], { channels });
    } catch (error) {
      // what the exchange refused stays as it is until the next connection; what it didn't answer is asked again
      if (isNoAnswerError(error)) for (const channel of channels) this.feeds.delete(channel);
    }
    this.asked = [];
  }
}
