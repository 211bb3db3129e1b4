import { describeError } from './apiErrors.ts';
import { ChannelFeeds, type ChannelNotification, type FeedRules } from './ChannelFeeds.ts';
import type { Connection } from './Connection.ts';
import { isPrivateSubscription } from './channelGuard.ts';
import type { ConnectionDetails } from './connectionTypes.ts';
import type { WireNotification } from './wire.ts';

/**
 * Gets each notification of a channel. `data` is as the exchange sent it, except that "incremental_ticker." channels
 * always give the whole `TickerRecord` and "book." channels the whole `OrderBookRecord`.
 */
export type ChannelCallback<Data = unknown> = (notification: ChannelNotification<Data>) => void;

export type SubscribeOptions = {
  /** For callers that act once on every notification: they don't get the one that came before them. */
  suppressFirstCache?: boolean;
  /** The exchange doesn't send the channel for now, so that the last notification is no longer current. */
  onLost?: () => void;
  /**
   * It sends the channel again, after a loss or any break of the connection, also one too short for `onLost`. What it had
   * to report meanwhile doesn't follow.
   */
  onResumed?: () => void;
};

type Setup = Record<'mainConnection' | 'publicSubConnection', Connection> & Pick<FeedRules, 'mayRead'>;

/** Brings the channels of both connections to their listeners; private channels ride the main one, the rest the other. */
export class SubscriptionManagers {
  private readonly listeners = new Map<string, Map<ChannelCallback, SubscribeOptions>>();
  private readonly privateFeeds: ChannelFeeds;
  private readonly publicFeeds: ChannelFeeds;

  /** `mayRead` says of a private channel whether the session lets it be asked for. */
  constructor({ mainConnection, publicSubConnection, mayRead }: Setup) {
    const rules: FeedRules = {
      onLost: (channel) => this.report('onLost', channel),
      onResumed: (channel) => this.report('onResumed', channel),
    };
    this.privateFeeds = new ChannelFeeds(mainConnection, 'private', { ...rules, mayRead });
    this.publicFeeds = new ChannelFeeds(publicSubConnection, 'public', rules);
  }

  /** Registers a pair of channel and callback; returns what removes it. */
  subscribe<Data>(channel: string, callback: ChannelCallback<Data>, options: SubscribeOptions = {}): () => void {
    // the exchange is taken at its word that a channel carries what its listener expects
    const listener = callback as ChannelCallback;
    const listeners = this.listeners.get(channel) ?? new Map();
    this.listeners.set(channel, listeners.set(listener, options));
    const feeds = this.feedsOf(channel);
    feeds.want(channel);
    const last = options.suppressFirstCache ? undefined : feeds.lastOf(channel);
    // not before the caller holds the function that ends it
    queueMicrotask(() => {
      if (last) this.deliver(last, listener);
      else if (feeds.isLost(channel) && options.onLost) this.call(channel, options.onLost);
    });
    return () => this.unsubscribe(channel, callback);
  }

  unsubscribe<Data>(channel: string, callback: ChannelCallback<Data>, _options?: SubscribeOptions): void {
    const listeners = this.listeners.get(channel);
    if (!listeners?.delete(callback as ChannelCallback) || listeners.size) return;
    this.listeners.delete(channel);
    this.feedsOf(channel).drop(channel);
  }

  /** What a channel that somebody listens to reported last, as long as that is current. */
  latest<Data>(channel: string): Data | undefined {
    return this.feedsOf(channel).lastOf(channel)?.data as Data | undefined;
  }

  /**
   * Resolves when the exchange sends a channel that was subscribed, so that whatever is asked for then misses nothing.
   * A channel that it doesn't send for now holds nobody up.
   */
  settled(channel: string): Promise<void> {
    return this.feedsOf(channel).settled(channel);
  }

  /** Renews the exchange's subscriptions on a connection that has just opened. */
  resubscribe(details: ConnectionDetails): void {
    this.feedsOn(details).renew();
  }

  /** Drops what a closed connection had brought. */
  clearCache(details: ConnectionDetails): void {
    this.feedsOn(details).forget();
  }

  /** A new session is in use: drops what was sent before, and asks for what this one may read. */
  startPrivateAfresh(): void {
    this.privateFeeds.startAfresh();
  }

  handleSubscriptions(message: WireNotification): void {
    const { channel } = message.params;
    const notification = this.feedsOf(channel).take(message);
    if (notification)
      for (const listener of [...(this.listeners.get(channel)?.keys() ?? [])]) this.deliver(notification, listener);
  }

  private deliver(notification: ChannelNotification, listener: ChannelCallback): void {
    const { channel } = notification;
    if (this.listeners.get(channel)?.has(listener)) this.call(channel, () => listener(notification));
  }

  private report(event: 'onLost' | 'onResumed', channel: string): void {
    for (const options of [...(this.listeners.get(channel)?.values() ?? [])]) {
      this.call(channel, () => options[event]?.());
    }
  }

  private call(channel: string, listener: () => void): void {
    try {
      listener();
    } catch (error) {
      console.error(`A listener of ${channel} failed: ${describeError(error)}`);
    }
  }

  private feedsOf(channel: string): ChannelFeeds {
    return isPrivateSubscription(channel) ? this.privateFeeds : this.publicFeeds;
  }

  private feedsOn({ type }: ConnectionDetails): ChannelFeeds {
    return type === 'main' ? this.privateFeeds : this.publicFeeds;
  }
}
