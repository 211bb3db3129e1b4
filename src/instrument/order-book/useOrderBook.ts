import { useCallback, useState } from 'react';
import type { BookSide, OrderBookRecord } from '../../api-client/connection/OrderBook';
import { type GroupedOrderBook, transformOrderBookData } from '../transformOrderBookData';

/** Without price and amount where the book has no more levels. */
export type OrderBookLevel = readonly [price?: number, amount?: number];

export type OrderBookState = {
  /** The best price first, then empty levels */
  bids: readonly OrderBookLevel[];
  /** In the order on screen: empty levels first, the best price last */
  asks: readonly OrderBookLevel[];
  /** Of all levels, not only of those shown */
  aggregatedVolumes: GroupedOrderBook['aggregatedVolumes'];
  /** The cumulative amount that fills a depth bar; absent while a side is empty */
  maxTotal?: number;
};

const EMPTY: OrderBookState = { bids: [], asks: [], aggregatedVolumes: new Map(), maxTotal: 0 };

function firstLevels(side: BookSide, count: number): [number, number][] {
  const levels: [number, number][] = [];
  for (const level of side) {
    if (levels.length === count) break;
    levels.push(level);
  }
  return levels;
}

function toState(book: Pick<OrderBookRecord, 'bids' | 'asks'>, groupBy: number, maxRows: number): OrderBookState {
  const { bids, asks, aggregatedVolumes } = transformOrderBookData({ ...book, config: { groupBy } });
  const shown = { bids: firstLevels(bids, maxRows), asks: firstLevels(asks, maxRows) };
  const totalOf = (levels: [number, number][]) => aggregatedVolumes.get(levels.at(-1)?.[0] ?? Number.NaN);
  const [bidTotal, askTotal] = [totalOf(shown.bids), totalOf(shown.asks)];
  const fill = (levels: [number, number][]) =>
    Array.from({ length: maxRows }, (_, row): OrderBookLevel => levels[row] ?? []);
  return {
    bids: fill(shown.bids),
    asks: fill(shown.asks).reverse(),
    aggregatedVolumes,
    maxTotal: bidTotal === undefined || askTotal === undefined ? undefined : Math.max(bidTotal, askTotal),
  };
}

/** The data for the rows of an order book. `groupBy` is a price step, 0 for none; `maxRows` applies to each side. */
export function useOrderBook({ groupBy, maxRows }: { groupBy: number; maxRows: number }) {
  const [orderBook, setOrderBook] = useState(EMPTY);
  const updateOrderBook = useCallback(
    ({ data }: { data: Pick<OrderBookRecord, 'bids' | 'asks'> }) => setOrderBook(toState(data, groupBy, maxRows)),
    [groupBy, maxRows],
  );
  /** For a book that the exchange no longer sends: stale prices must not look live. */
  const clearOrderBook = useCallback(() => setOrderBook(EMPTY), []);
  return { orderBook, updateOrderBook, clearOrderBook };
}
