/*
 * Splits open orders into sells and buys for the two price sides; null or undefined gives two
 * empty lists, and the caller's full order type is kept.
 */
import type { OrderRecord } from '../../../api-client/types/orders';

type Order = Pick<OrderRecord, 'direction' | 'price'>;

/** The user's open orders of one instrument, by side. */
export function prepareOpenOrders<Open extends Order>(
  orders: Readonly<Record<string, Open>> | null | undefined,
): { asks: Open[]; bids: Open[] } {
  const open = Object.values(orders ?? {});
  return {
    asks: open.filter(({ direction }) => direction === 'sell'),
    bids: open.filter(({ direction }) => direction === 'buy'),
  };
}
