import type { Exchange } from '../Exchange.ts';
import { eventChannels, publicChannels } from './allChannels.ts';
import type { PublicChannel } from './PublicChannel.ts';

type Followed = { kind: PublicChannel<unknown>; name: string; state: unknown };

/** Follows the public channels that have subscribers, and sends them what changed. */
export class PublicFeed {
  private readonly exchange: Exchange;
  private readonly followed = new Map<string, Followed>();
  private nextTicker = 0;

  constructor(exchange: Exchange) {
    this.exchange = exchange;
  }

  /** Returns the initial notification for a new subscriber, if there is one; false for an unknown channel. */
  follow(channel: string): { first: unknown } | false {
    const { markets } = this.exchange;
    const [start = '', name = ''] = channel.split('.');
    const kind = Object.hasOwn(publicChannels, start) ? publicChannels[start] : undefined;
    if (!kind) return eventChannels.includes(start) && { first: undefined };
    let followed = this.followed.get(channel);
    if (followed) {
      // Brings the other subscribers up to date, so that the next change applies to the new one's initial state, too
      this.sendChange(channel, followed);
    } else {
      const state = kind.read(markets, name);
      if (state === undefined) return false;
      followed = { kind, name, state };
      this.followed.set(channel, followed);
    }
    return { first: kind.first?.(followed.state, markets) };
  }

  sendChanges(withTickers: boolean): void {
    for (const [channel, followed] of this.followed) {
      if (!this.exchange.connections.hasListeners(channel)) this.followed.delete(channel);
      else if (withTickers || !channel.startsWith('incremental_ticker.')) this.sendChange(channel, followed);
    }
  }

  /** Sends `count` ticker notifications, taking turns between the tickers, whether they changed or not. */
  sendTickers(count: number): void {
    const tickers = [...this.followed].filter(([channel]) => channel.startsWith('incremental_ticker.'));
    for (let i = 0; i < count && tickers.length; i++) {
      const [channel, followed] = tickers[this.nextTicker++ % tickers.length] as (typeof tickers)[number];
      if (this.sendChange(channel, followed)) continue;
      this.exchange.connections.broadcast(channel, { instrument_name: followed.name }, 'partial');
    }
  }

  private sendChange(channel: string, followed: Followed): boolean {
    const { markets, connections } = this.exchange;
    const { kind, name, state } = followed;
    const now = kind.read(markets, name);
    const data = now === undefined ? undefined : kind.change(state, now, markets);
    if (data === undefined) return false;
    followed.state = now;
    connections.broadcast(channel, data, kind.type);
    return true;
  }
}
