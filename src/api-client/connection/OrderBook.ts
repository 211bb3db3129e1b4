import type { WireBook } from './wire.ts';

/** Amounts by price, best price first. */
export type BookSide = ReadonlyMap<number, number>;

/** The full order book of an instrument. */
export type OrderBookRecord = Omit<WireBook, 'bids' | 'asks'> & { bids: BookSide; asks: BookSide };

/** Applies a notification to the book. Without a `previous` book, it has to contain all levels. */
export function nextOrderBook(previous: OrderBookRecord | undefined, change: WireBook): OrderBookRecord {
  return {
    ...change,
    bids: nextSide(previous?.bids, change.bids, (a, b) => b - a),
    asks: nextSide(previous?.asks, change.asks, (a, b) => a - b),
  };
}

function nextSide(
  previous: BookSide | undefined,
  changes: WireBook['bids'],
  compare: (a: number, b: number) => number,
): BookSide {
  const side = new Map(previous);
  let isInOrder = true;
  for (const [price, amount] of changes) {
    if (amount === 0) side.delete(price);
    else {
      isInOrder &&= side.has(price);
      side.set(price, amount);
    }
  }
  return isInOrder ? side : new Map([...side].sort(([a], [b]) => compare(a, b)));
}
