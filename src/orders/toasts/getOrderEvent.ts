import { OrderState } from '../../api-client/types/enums';
import type { OrderRecord } from '../../api-client/types/orders';
import { isTriggerOrder } from '../../store/user/orderRules';

export type OrderEvent = 'submit' | 'edit' | 'cancel';

const UNANNOUNCED: readonly string[] = [OrderState.filled, OrderState.triggered, OrderState.rejected];

/**
 * What to tell the user about a reported order, if anything. Fills are announced by their trades. `known` is the order
 * before the report: it tells an edit from a replacement by the exchange.
 */
export function getOrderEvent(order: OrderRecord, known: OrderRecord | undefined): OrderEvent | undefined {
  const [state = ''] = order.order_state.split(':');
  if (state === OrderState.cancelled) return 'cancel';
  if (order.replaced) return known && isEdit(order, known) ? 'edit' : undefined;
  const isNew = order.creation_timestamp === order.last_update_timestamp;
  return isNew && !UNANNOUNCED.includes(state) ? 'submit' : undefined;
}

function isEdit(order: OrderRecord, known: OrderRecord): boolean {
  const differs = (...fields: (keyof OrderRecord)[]) => fields.some((field) => order[field] !== known[field]);
  if (isTriggerOrder(order)) return differs('amount', 'price', 'trigger_price', 'display_amount');
  if (order.auto_replaced) return false;
  // An amount that shrinks to what has filled ends the order
  if (differs('amount')) return order.amount !== order.filled_amount;
  return differs('price', 'usd', 'implv', 'display_amount');
}
