import type { WireBook } from '../../src/api-client/connection/wire.ts';
import type { TickerRecord } from '../../src/api-client/types/instruments.ts';
import type { Level } from '../exchange.ts';
import type { Markets } from './Markets.ts';

/** One kind of public channel that speaks by itself. `name` is the middle of the channel: an instrument or an index. */
type ChannelKind<State> = {
  /** What there is to know now; nothing for a name that does not exist. */
  read(markets: Markets, name: string): State | undefined;
  /** What a new listener is told at once. */
  first?(state: State, markets: Markets): unknown;
  /** What changed between the last reading that was told and this one; nothing when there is nothing to say. */
  change(before: State, now: State, markets: Markets): unknown;
  type: 'full' | 'partial';
};

const kind = <State>(channel: ChannelKind<State>) => channel as ChannelKind<unknown>;

/** Notifications about the coming settlement begin this long before it, one a tick. */
const SETTLEMENT_TICKS = 300;
const SETTLEMENT_TICK_MS = 6000;

const kinds: Record<string, ChannelKind<unknown>> = {
  incremental_ticker: kind<TickerRecord>({
    read: (markets, name) => (markets.instruments.has(name) ? markets.ticker(name) : undefined),
    first: (ticker) => ticker,
    change: changedMembers,
    type: 'partial',
  }),

  book: kind<WireBook>({
    read(markets, name) {
      if (!markets.instruments.has(name)) return undefined;
      const { bids, asks } = markets.shownBook(name);
      return { instrument_name: name, timestamp: markets.now(), change_id: 1, bids: pairs(bids), asks: pairs(asks) };
    },
    first: (book) => book,
    change(before, now) {
      const bids = changedLevels(before.bids, now.bids);
      const asks = changedLevels(before.asks, now.asks);
      if (bids.length + asks.length === 0) return undefined;
      now.change_id = before.change_id + 1;
      return { ...now, prev_change_id: before.change_id, bids, asks };
    },
    type: 'partial',
  }),

  trades: kind<{ name: string; seq: number }>({
    read(markets, name) {
      if (!markets.instruments.has(name)) return undefined;
      return { name, seq: markets.trades(name, { count: 1 }).trades[0]?.trade_seq ?? 0 };
    },
    change(before, now, markets) {
      if (now.seq === before.seq) return undefined;
      return markets.trades(now.name, { fromSeq: before.seq + 1, count: 100 }).trades;
    },
    type: 'full',
  }),

  zolvant_price_index: kind<{ index_name: string; price: number; timestamp: number }>({
    read(markets, name) {
      const price = markets.indexPrice(name);
      return price ? { index_name: name, price, timestamp: markets.now() } : undefined;
    },
    first: (state) => state,
    change: (before, now) => (before.price === now.price ? undefined : now),
    type: 'full',
  }),

  zolvant_volatility_index: kind<{ index_name: string; volatility: number; timestamp: number }>({
    read(markets, name) {
      if (!markets.indexPrice(name)) return undefined;
      const currency = name.split('_')[0]?.toUpperCase() ?? '';
      const volatility = Number((markets.volatility(currency) * 100).toFixed(2));
      return { index_name: name, volatility, timestamp: markets.now() };
    },
    first: (state) => state,
    change: (before, now) => (before.volatility === now.volatility ? undefined : now),
    type: 'full',
  }),

  estimated_expiration_price: kind<Record<string, unknown>>({
    read(markets, name) {
      const price = markets.indexPrice(name);
      if (!price) return undefined;
      const day = 24 * 3600 * 1000;
      const left = day - ((markets.now() - 8 * 3600 * 1000) % day);
      const left_ticks = Math.ceil(left / SETTLEMENT_TICK_MS);
      if (left_ticks > SETTLEMENT_TICKS) return { is_estimated: false, price, seconds: Math.ceil(left / 1000) };
      return { is_estimated: true, price, seconds: Math.ceil(left / 1000), left_ticks, total_ticks: SETTLEMENT_TICKS };
    },
    first: (state) => state,
    change: (before, now) => (before.left_ticks === now.left_ticks && before.price === now.price ? undefined : now),
    type: 'full',
  }),

  volume: kind<{ time: number }>({
    read: (markets, name) => (name === 'trades' ? { time: markets.now() } : undefined),
    first: (_, markets) => markets.dayVolumes(),
    change: (before, now, markets) => (now.time - before.time < 10000 ? undefined : markets.dayVolumes()),
    type: 'full',
  }),
};

/** Public channels that only pass on events: they are silent until something happens. */
const EVENTS = ['announcements', 'instrument', 'platform_state', 'rfq'];

function pairs(levels: Level[]): [number, number][] {
  return levels.map(({ price, amount }) => [price, amount]);
}

function changedLevels(before: [number, number][], now: [number, number][]): [number, number][] {
  const old = new Map(before);
  const changed = now.filter(([price, amount]) => old.get(price) !== amount);
  const kept = new Set(now.map(([price]) => price));
  for (const [price] of before) if (!kept.has(price)) changed.push([price, 0]);
  return changed;
}

function changedMembers(before: TickerRecord, now: TickerRecord): Partial<TickerRecord> | undefined {
  const old = new Map(Object.entries(before));
  const changed = Object.entries(now).filter(([member, value]) => {
    const last = old.get(member);
    return typeof value === 'object' ? JSON.stringify(value) !== JSON.stringify(last) : value !== last;
  });
  return changed.length ? Object.fromEntries(changed) : undefined;
}

type Told = { kind: ChannelKind<unknown>; name: string; state: unknown };

/** Follows the public channels that somebody listens to, and tells what changed. */
export class PublicFeed {
  private readonly markets: Markets;
  private readonly tell: (channel: string, type: 'full' | 'partial', data: unknown) => void;
  private readonly followed = new Map<string, Told>();
  private nextTicker = 0;

  constructor(markets: Markets, tell: PublicFeed['tell']) {
    this.markets = markets;
    this.tell = tell;
  }

  /**
   * Takes a new listener in. Gives what to tell it first, which may be nothing; false for a channel that does not
   * exist.
   */
  follow(channel: string): { first: unknown } | false {
    const [first = '', ...rest] = channel.split('.');
    const channelKind = Object.hasOwn(kinds, first) ? kinds[first] : undefined;
    if (!channelKind) return EVENTS.includes(first) && { first: undefined };
    let told = this.followed.get(channel);
    if (told) {
      // The others learn what changed until now, so that the next changes are right for the new listener too
      this.tellChange(channel, told);
    } else {
      const name = rest[0] ?? '';
      const state = channelKind.read(this.markets, name);
      if (state === undefined) return false;
      told = { kind: channelKind, name, state };
      this.followed.set(channel, told);
    }
    return { first: channelKind.first?.(told.state, this.markets) };
  }

  /** The last listener has left. */
  forget(channel: string): void {
    this.followed.delete(channel);
  }

  tellChanges(withTickers: boolean): void {
    for (const [channel, told] of this.followed) {
      if (withTickers || !channel.startsWith('incremental_ticker.')) this.tellChange(channel, told);
    }
  }

  /** Tells a number of tickers in turn, whether they changed or not. */
  tellTickers(count: number): void {
    const tickers = [...this.followed].filter(([channel]) => channel.startsWith('incremental_ticker.'));
    for (let i = 0; i < count && tickers.length; i++) {
      const [channel, told] = tickers[this.nextTicker++ % tickers.length] as (typeof tickers)[number];
      if (!this.tellChange(channel, told)) this.tell(channel, 'partial', { instrument_name: told.name });
    }
  }

  private tellChange(channel: string, told: Told): boolean {
    const now = told.kind.read(this.markets, told.name);
    if (now === undefined) return false;
    const data = told.kind.change(told.state, now, this.markets);
    if (data === undefined) return false;
    told.state = now;
    this.tell(channel, told.kind.type, data);
    return true;
  }
}
