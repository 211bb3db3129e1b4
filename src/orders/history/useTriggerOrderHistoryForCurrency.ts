import { useRef } from 'react';
import { OrderState } from '../../api-client/types/enums';
import type { OrderRecord, OrderType, TriggerOrderHistoryEntry } from '../../api-client/types/orders';
import { usePages } from '../../live/usePages';
import { isOtoco, isTriggerOrder } from '../../store/user/orderRules';
import type { InstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { getExtractedOrderState } from './getExtractedOrderState';
import { useHistoryChannel } from './useHistoryChannel';

const { cancelled, rejected, triggered } = OrderState;
const FINAL_STATES: readonly string[] = [cancelled, rejected, triggered];

/** A trigger order and the order that it placed are two entries. */
export const keyOfEntry = ({ order_id, trigger_order_id, order_state, timestamp }: TriggerOrderHistoryEntry): string =>
  `${order_id ?? trigger_order_id ?? timestamp} ${order_state}`;

/** The type of the order that the trigger places, as in the exchange's own entries. */
const placedType = (type: OrderType) => (/stop_|take_/.test(type) ? (type.split('_')[1] as OrderType) : type);

/** The history entry for a reported order, if there is one. `waiting` holds the ids of untriggered orders. */
function toEntry(order: OrderRecord, waiting: Set<string>): TriggerOrderHistoryEntry | undefined {
  const state = getExtractedOrderState(order.order_state);
  const timestamp = order.last_update_timestamp;
  if (isTriggerOrder(order) || isOtoco(order)) {
    const { order_id: trigger_order_id, ...rest } = order;
    if (FINAL_STATES.includes(state))
      return { ...rest, trigger_order_id, timestamp, order_type: placedType(order.order_type) };
    waiting.add(trigger_order_id);
    return undefined;
  }
  if (!order.trigger_order_id || !waiting.delete(order.trigger_order_id)) return undefined;
  return { ...order, timestamp, order_state: state === rejected ? order.order_state : triggered };
}

/** The user's past trigger orders in a currency, and the orders that they placed. */
export function useTriggerOrderHistoryForCurrency({ currency }: Pick<InstrumentFilter, 'currency'>, count = 20) {
  const waiting = useRef(new Set<string>());
  const history = usePages<TriggerOrderHistoryEntry, string>(
    async (client, continuation) => {
      const { entries, continuation: next } = await client.getTriggerOrderHistory({ currency, count, continuation });
      return next && entries.length > 0 ? { rows: entries, next } : { rows: entries };
    },
    [currency, count],
    {
      failure: 'The trigger order history was not loaded',
      keyOf: keyOfEntry,
      skipsRepeats: true,
      isPrivate: true,
    },
  );
  useHistoryChannel<OrderRecord>(
    `user.orders.future.${currency}.100ms`,
    (orders) => history.add(orders.flatMap((order) => toEntry(order, waiting.current) ?? []).reverse()),
    history,
  );
  return history;
}
