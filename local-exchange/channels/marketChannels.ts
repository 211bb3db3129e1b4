/*
 * Turns market data into notifications by comparing two snapshots of a channel's state. PublicFeed
 * stores what `read` returned, reads again later and hands both states to `change`. When `change`
 * returns undefined, nothing is sent and the older state stays the baseline, so differences are
 * measured from the last notification and not from the last look.
 */
import type { WireBook } from '../../src/api-client/connection/wire.ts';
import type { TickerRecord } from '../../src/api-client/types/instruments.ts';
import type { Level } from '../markets/Books.ts';
import type { PublicChannel } from './PublicChannel.ts';

/**
 * Drops the state's type so that channels with different states fit into one record. This holds as
 * long as a channel's `change` only gets states from its own `read`.
 */
const kind = <State>(channel: PublicChannel<State>) => channel as PublicChannel<unknown>;

/** The delivery price is estimated over so many ticks before the settlement, with a notification for each. */
const SETTLEMENT_TICKS = 300;
/**
 * 300 ticks of 6000 ms make a window of 30 minutes.
 */
const SETTLEMENT_TICK_MS = 6000;

/** Channels of tickers, books, trades, indexes and volumes. */
export const marketChannels: Record<string, PublicChannel<unknown>> = {
  incremental_ticker: kind<TickerRecord>({
    read: (markets, name) => (markets.instruments.has(name) ? markets.tickers.of(name) : undefined),
    first: (ticker) => ticker,
    change: changedMembers,
    type: 'partial',
  }),

  book: kind<WireBook>({
    read(markets, name) {
      if (!markets.instruments.has(name)) return undefined;
      const { bids, asks } = markets.books.shown(name);
      return {
        instrument_name: name,
        timestamp: markets.time.now(),
        change_id: 1,
        bids: pairs(bids),
        asks: pairs(asks),
      };
    },
    first: (book) => book,
    change(before, now) {
      const bids = changedLevels(before.bids, now.bids);
      const asks = changedLevels(before.asks, now.asks);
      if (bids.length + asks.length === 0) return undefined;
      // A fresh read has change_id 1, so the count goes on from the stored book. It is set on
      // `now` itself because the feed keeps that object: after change 4, this sends 5 with
      // prev_change_id 4, and the next one follows 5.
      now.change_id = before.change_id + 1;
      return { ...now, prev_change_id: before.change_id, bids, asks };
    },
    type: 'partial',
  }),

  trades: kind<{ name: string; seq: number }>({
    read(markets, name) {
      if (!markets.instruments.has(name)) return undefined;
      // With no trades yet the state is 0, so the first trade counts as a change.
      return { name, seq: markets.tape.page(name, { count: 1 }).trades[0]?.trade_seq ?? 0 };
    },
    change(before, now, markets) {
      if (now.seq === before.seq) return undefined;
      // If the last seen trade was 7 and the newest is 9, this asks for trades from 8 on, 100 at
      // most.
      return markets.tape.page(now.name, { fromSeq: before.seq + 1, count: 100 }).trades;
    },
    type: 'full',
  }),

  zolvant_price_index: kind<{ index_name: string; price: number; timestamp: number }>({
    read(markets, name) {
      const price = markets.indexes.price(name);
      return price ? { index_name: name, price, timestamp: markets.time.now() } : undefined;
    },
    first: (state) => state,
    change: (before, now) => (before.price === now.price ? undefined : now),
    type: 'full',
  }),

  zolvant_volatility_index: kind<{ index_name: string; volatility: number; timestamp: number }>({
    read(markets, name) {
      if (!markets.indexes.price(name)) return undefined;
      const currency = name.split('_')[0]?.toUpperCase() ?? '';
      // A volatility of 0.52346 becomes 52.35. Movements that vanish in the rounding send no
      // notification.
      const volatility = Number((markets.indexes.volatility(currency) * 100).toFixed(2));
      return { index_name: name, volatility, timestamp: markets.time.now() };
    },
    first: (state) => state,
    change: (before, now) => (before.volatility === now.volatility ? undefined : now),
    type: 'full',
  }),

  estimated_expiration_price: kind<Record<string, unknown>>({
    read(markets, name) {
      const price = markets.indexes.price(name);
      if (!price) return undefined;
      const day = 24 * 3600 * 1000;
      // Time until the next 08:00 UTC. At 07:45 that is 900,000 ms or 150 ticks, so the price is
      // estimated; at 08:00 sharp it is a full day again.
      const left = day - ((markets.time.now() - 8 * 3600 * 1000) % day);
      const left_ticks = Math.ceil(left / SETTLEMENT_TICK_MS);
      if (left_ticks > SETTLEMENT_TICKS) return { is_estimated: false, price, seconds: Math.ceil(left / 1000) };
      return { is_estimated: true, price, seconds: Math.ceil(left / 1000), left_ticks, total_ticks: SETTLEMENT_TICKS };
    },
    first: (state) => state,
    // Outside the window `left_ticks` is undefined in both states, so only a new price sends
    // something; `seconds` alone never does.
    change: (before, now) => (before.left_ticks === now.left_ticks && before.price === now.price ? undefined : now),
    type: 'full',
  }),

  volume: kind<{ time: number }>({
    read: (markets, name) => (name === 'trades' ? { time: markets.time.now() } : undefined),
    first: (_, markets) => markets.dayStats.volumes(),
    // The stored time moves on only when volumes are sent, which keeps notifications at least 10
    // seconds apart.
    change: (before, now, markets) => (now.time - before.time < 10000 ? undefined : markets.dayStats.volumes()),
    type: 'full',
  }),
};

function pairs(levels: Level[]): [number, number][] {
  return levels.map(({ price, amount }) => [price, amount]);
}

/**
 * Returns new and altered levels, then the vanished ones with amount 0. From [100, 5], [99, 2] to
 * [100, 7] it gives [100, 7], [99, 0].
 */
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
    // Objects are compared by their JSON, since two reads may hold equal values in different
    // objects.
    return typeof value === 'object' ? JSON.stringify(value) !== JSON.stringify(last) : value !== last;
  });
  return changed.length ? Object.fromEntries(changed) : undefined;
}
