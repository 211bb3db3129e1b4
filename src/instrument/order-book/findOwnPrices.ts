import type { OrderRecord } from '../../api-client/types/orders';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';
import type { OrderBookRowType } from './OrderBookRow';

/** The prices at which the book shows the user's orders, grouped by a price step or, with 0, as they are. */
export function findOwnPrices(
  openOrders: Readonly<Record<string, OrderRecord>> | null,
  groupBy: number,
): Record<OrderBookRowType, ReadonlySet<number>> {
  const prices = { asks: new Set<number>(), bids: new Set<number>() };
  for (const { price, direction } of Object.values(openOrders ?? {})) {
    if (typeof price !== 'number') continue;
    const isSale = direction === 'sell';
    prices[isSale ? 'asks' : 'bids'].add(roundWithStepBase(price, groupBy, isSale ? 'ceiling' : 'floor'));
  }
  return prices;
}
