import { describeError } from './apiErrors.ts';
import { ChannelFeeds, type ChannelNotification, type FeedRules } from './ChannelFeeds.ts';
import type { Connection } from './Connection.ts';
import { isPrivateSubscription } from './channelGuard.ts';
import type { ConnectionDetails } from './connectionTypes.ts';
import { FELL_SILENT } from './Socket.ts';
import type { WireNotification } from './wire.ts';

/**
 * Gets each notification of a channel. `data` is as the exchange sent it, except that "incremental_ticker." channels
 * always give the full `TickerRecord`, and "book." channels the full `OrderBookRecord`.
 */
export type ChannelCallback<Data = unknown> = (notification: ChannelNotification<Data>) => void;

export type SubscribeOptions = {
  /** Skips the latest notification, which a new listener otherwise gets at once. For callers that react to events. */
  suppressFirstCache?: boolean;
  /** The exchange doesn't send the channel at the moment, so the last notification is out of date. */
  onLost?: () => void;
  /**
   * The channel is sent again, after a loss or a break of the connection, even one too short for `onLost`.
   * Notifications may have been missed meanwhile.
   */
  onResumed?: () => void;
};

type Setup = Record<'mainConnection' | 'publicSubConnection', Connection> & Pick<FeedRules, 'mayRead'>;

/** Delivers channels to their listeners. Private channels use the main connection, all others the public one. */
export class SubscriptionManagers {
  private readonly listeners = new Map<string, Map<ChannelCallback, SubscribeOptions>>();
  private readonly privateFeeds: ChannelFeeds;
  private readonly publicFeeds: ChannelFeeds;

  /** `mayRead` tells whether the session may subscribe to a private channel. */
  constructor({ mainConnection, publicSubConnection, mayRead }: Setup) {
    const rules: FeedRules = {
      onLost: (channel) => this.report('onLost', channel),
      onResumed: (channel) => this.report('onResumed', channel),
    };
    this.privateFeeds = new ChannelFeeds(mainConnection, 'private', { ...rules, mayRead });
    this.publicFeeds = new ChannelFeeds(publicSubConnection, 'public', rules);
  }

  /** Subscribes a callback to a channel; returns the function that unsubscribes it. */
  subscribe<Data>(channel: string, callback: ChannelCallback<Data>, options: SubscribeOptions = {}): () => void {
    // The type of a channel's data isn't checked at runtime
    const listener = callback as ChannelCallback;
    const listeners = this.listeners.get(channel) ?? new Map();
    this.listeners.set(channel, listeners.set(listener, options));
    const feeds = this.feedsOf(channel);
    feeds.want(channel);
    const last = options.suppressFirstCache ? undefined : feeds.lastOf(channel);
    // Later, so that the caller has the function to unsubscribe by then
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

  /**
   * The latest data of a subscribed channel. Undefined before the first notification, and while the channel is lost.
   */
  latest<Data>(channel: string): Data | undefined {
    return this.feedsOf(channel).lastOf(channel)?.data as Data | undefined;
  }

  /**
   * Resolves when the subscription to a channel is active, so that no change is missed between data requested then and
   * the first notification. Resolves too if the exchange refuses the channel.
   */
  settled(channel: string): Promise<void> {
    return this.feedsOf(channel).settled(channel);
  }

  /** Subscribes all channels of a connection again, after it has opened. */
  resubscribe(details: ConnectionDetails): void {
    this.feedsOn(details).renew();
  }

  /** Drops the data that came over a connection, after it has closed. */
  clearCache(details: ConnectionDetails, reason?: string): void {
    this.feedsOn(details).forget(reason === FELL_SILENT);
  }

  /** Restarts the private channels for a new session, as far as it may read them. */
  restartPrivateChannels(): void {
    this.privateFeeds.restart();
  }

  handleSubscriptions(message: WireNotification): void {
    const { channel } = message.params;
    const notification = this.feedsOf(channel).applyNotification(message);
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
