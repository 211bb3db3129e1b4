import { describeError } from './apiErrors.ts';
import { ChannelFeeds, type ChannelNotification } from './ChannelFeeds.ts';
import type { Connection } from './Connection.ts';
import { isPrivateSubscription } from './channelGuard.ts';
import type { ConnectionDetails } from './connectionTypes.ts';
import type { WireNotification } from './wire.ts';

/**
 * Gets each notification of a channel. `data` is as the exchange sent it, except that "incremental_ticker." channels
 * always give the whole `TickerRecord` and "book." channels the whole `OrderBook`.
 */
export type ChannelCallback<Data = unknown> = (notification: ChannelNotification<Data>) => void;

export type SubscribeOptions = {
  /** For callers that act once on every notification: they don't get the one that came before them. */
  suppressFirstCache?: boolean;
};

/** Brings the channels of both connections to their listeners; private channels ride the main one, the rest the other. */
export class SubscriptionManagers {
  private readonly listeners = new Map<string, Set<ChannelCallback>>();
  private readonly privateFeeds: ChannelFeeds;
  private readonly publicFeeds: ChannelFeeds;

  constructor({ mainConnection, publicSubConnection }: Record<'mainConnection' | 'publicSubConnection', Connection>) {
    this.privateFeeds = new ChannelFeeds(mainConnection, 'private');
    this.publicFeeds = new ChannelFeeds(publicSubConnection, 'public');
  }

  /** Registers a pair of channel and callback; returns what removes it. */
  subscribe<Data>(channel: string, callback: ChannelCallback<Data>, options?: SubscribeOptions): () => void {
    // the exchange is taken at its word that a channel carries what its listener expects
    const listener = callback as ChannelCallback;
    const listeners = this.listeners.get(channel) ?? new Set();
    this.listeners.set(channel, listeners.add(listener));
    const feeds = this.feedsOf(channel);
    feeds.want(channel);
    const last = options?.suppressFirstCache ? undefined : feeds.lastOf(channel);
    // not before the caller holds the function that ends it
    if (last) queueMicrotask(() => this.deliver(last, listener));
    return () => this.unsubscribe(channel, callback);
  }

  unsubscribe<Data>(channel: string, callback: ChannelCallback<Data>, _options?: SubscribeOptions): void {
    const listeners = this.listeners.get(channel);
    if (!listeners?.delete(callback as ChannelCallback) || listeners.size) return;
    this.listeners.delete(channel);
    this.feedsOf(channel).drop(channel);
  }

  /** Resolves when the exchange sends a channel that was subscribed, so that whatever is asked for then misses nothing. */
  settled(channel: string): Promise<void> {
    return this.feedsOf(channel).settled();
  }

  /** Renews the exchange's subscriptions on a connection that has just opened. */
  resubscribe(details: ConnectionDetails): void {
    this.feedsOn(details).renew();
  }

  /** Drops what a closed connection had brought. */
  clearCache(details: ConnectionDetails): void {
    this.feedsOn(details).forget();
  }

  /** Drops what was sent to the account before, and lets the exchange send the new one's. */
  startPrivateAfresh(): void {
    this.privateFeeds.startAfresh();
  }

  handleSubscriptions(message: WireNotification): void {
    const { channel } = message.params;
    const notification = this.feedsOf(channel).take(message);
    if (notification)
      for (const listener of [...(this.listeners.get(channel) ?? [])]) this.deliver(notification, listener);
  }

  private deliver(notification: ChannelNotification, listener: ChannelCallback): void {
    if (!this.listeners.get(notification.channel)?.has(listener)) return;
    try {
      listener(notification);
    } catch (error) {
      console.error(`A listener of ${notification.channel} failed: ${describeError(error)}`);
    }
  }

  private feedsOf(channel: string): ChannelFeeds {
    return isPrivateSubscription(channel) ? this.privateFeeds : this.publicFeeds;
  }

  private feedsOn({ type }: ConnectionDetails): ChannelFeeds {
    return type === 'main' ? this.privateFeeds : this.publicFeeds;
  }
}
