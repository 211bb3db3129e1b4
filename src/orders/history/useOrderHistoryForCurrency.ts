/*
 * Pages back through the user's past orders and adds reported ones from the channel. Each answer
 * becomes rows and, unless the list is over, the cursor for the next request; that cursor switches
 * to historical orders once the recent ones run out. Reports pass `isPast` first, so open orders
 * without a fill stay out.
 */
import { OrderState } from '../../api-client/types/enums';
import type { OrderRecord } from '../../api-client/types/orders';
import { usePages } from '../../live/usePages';
import { isTriggerOrder } from '../../store/user/orderRules';
import type { InstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { getExtractedOrderState } from './getExtractedOrderState';
import { getKindFromFilter } from './getKindFromFilter';
import { useHistoryChannel } from './useHistoryChannel';

type Cursor = { historical: boolean; count: number; continuation?: string };

const isPast = (order: OrderRecord) =>
  !isTriggerOrder(order) &&
  (!!order.filled_amount || getExtractedOrderState(order.order_state) === OrderState.cancelled);

/**
 * The user's limit and market orders in a currency: recent ones, then historical ones, which the exchange stores
 * separately.
 */
export function useOrderHistoryForCurrency(
  { kind, currency }: Pick<InstrumentFilter, 'kind' | 'currency'>,
  count = 20,
) {
  const requestKind = getKindFromFilter(kind) ?? 'any';

  const history = usePages<OrderRecord, Cursor>(
    async (client, asked = { historical: false, count }) => {
      const { orders, continuation } = await client.getOrderHistoryByCurrency({
        currency,
        kind: requestKind,
        with_continuation: true,
        include_unfilled: !asked.historical,
        ...asked,
      });
      const missing = asked.count - orders.length;
      const next = { ...asked, count, continuation: continuation ?? undefined };
      // A full page without a token has no position to go on from, so it counts as the last of its
      // kind.
      if (missing <= 0 && next.continuation) return { rows: orders, next };
      if (asked.historical) return { rows: orders };

      const older = { ...next, historical: true };
      // Seven recent orders of 20 asked for leave 13 for the historical request; the answer to
      // that request sets `count` back to 20.
      return missing > 0
        ? { rows: orders, next: { ...older, count: missing }, isPartial: true }
        : { rows: orders, next: older };
    },
    [requestKind, currency, count],
    {
      failure: 'The order history was not loaded',
      keyOf: ({ order_id }) => order_id,
      updatedAt: ({ last_update_timestamp }) => last_update_timestamp,
      raisesReported: true,
      skipsRepeats: true,
      isPrivate: true,
    },
  );
  // The batch is reversed so that the last report of an order comes before its earlier ones.
  useHistoryChannel<OrderRecord>(
    `user.orders.${requestKind}.${currency}.100ms`,
    (orders) => history.add(orders.filter(isPast).reverse()),
    history,
  );
  return history;
}
