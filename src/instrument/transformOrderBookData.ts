import type { BookSide, OrderBookRecord } from '../api-client/connection/OrderBook';
import { roundWithStepBase } from '../model/numbers/roundWithStepBase';

export type GroupedOrderBook = {
  /** The best price first, like the bids */
  asks: BookSide;
  bids: BookSide;
  /** Cumulative amounts by price: that of the level and of all better ones on its side. The bids come first. */
  aggregatedVolumes: ReadonlyMap<number, number>;
};

type Book = Pick<OrderBookRecord, 'bids' | 'asks'> & {
  /** `groupBy` is a price step; none or 0 leaves the levels as they are. */
  config?: { groupBy?: number };
};

/** Removes the floating-point error from a sum of amounts, since a press copies it to the order form. */
const cleanSum = (amount: number) => Number(amount.toPrecision(13));

/**
 * Rounds bids down and asks up to a multiple of the step, so that no group reaches across the spread. The levels are
 * sorted, so only the first of each group needs exact arithmetic, which would be too slow for every level.
 */
function groupSide(side: BookSide, step: number, rounding: 'floor' | 'ceiling'): BookSide {
  const groups = new Map<number, number>();
  let group: number | undefined;
  for (const [price, amount] of side) {
    const isInGroup = group !== undefined && (rounding === 'floor' ? price >= group : price <= group);
    if (group === undefined || !isInGroup) group = roundWithStepBase(price, step, rounding);
    groups.set(group, cleanSum((groups.get(group) ?? 0) + amount));
  }
  return groups;
}

export function transformOrderBookData({ bids, asks, config }: Book): GroupedOrderBook {
  const step = config?.groupBy;
  const grouped = step
    ? { asks: groupSide(asks, step, 'ceiling'), bids: groupSide(bids, step, 'floor') }
    : { asks, bids };

  const aggregatedVolumes = new Map<number, number>();
  for (const side of [grouped.bids, grouped.asks]) {
    let total = 0;
    for (const [price, amount] of side) {
      total += amount;
      aggregatedVolumes.set(price, total);
    }
  }
  return { ...grouped, aggregatedVolumes };
}
