import { OrderState } from '../../api-client/types/enums';
import type { OrderRecord, OrderType } from '../../api-client/types/orders';

const TRIGGER_ORDER_TYPES: ReadonlySet<OrderType> = new Set([
  'stop_limit',
  'stop_market',
  'take_limit',
  'take_market',
  'trailing_stop',
  'trailing_take',
  'one_triggers_other',
  'one_cancels_other',
  'one_triggers_one_cancels_other',
]);

type OrderOrType = Pick<OrderRecord, 'order_type'> | OrderType;

const typeOf = (order: OrderOrType): OrderType => (typeof order === 'string' ? order : order.order_type);

export const isTriggerOrder = (order: OrderOrType): boolean => TRIGGER_ORDER_TYPES.has(typeOf(order));

/** Also true for market limit orders. */
export const isMarketOrder = (order: OrderOrType): boolean => typeOf(order).includes('market');

export const isTrailingOrder = (order: OrderOrType): boolean => typeOf(order).startsWith('trailing_');

/** Whether the order is triggered by the fill of another one. */
export const isSecondaryOrder = (order: Pick<OrderRecord, 'is_secondary_oto'>): boolean => !!order.is_secondary_oto;

/** Whether the order is done and has to be removed. Secondary orders stay when they are rejected or triggered. */
export function shouldRemoveOrder(order: OrderRecord): boolean {
  const [state] = order.order_state.split(':');
  if (state === OrderState.cancelled || order.amount === order.filled_amount) return true;
  return !isSecondaryOrder(order) && (state === OrderState.rejected || state === OrderState.triggered);
}

/** Whether to ignore an update: a secondary order that was rejected as too small is neither added nor removed. */
export function shouldIgnoreOrderEvent(order: OrderRecord): boolean {
  const [state, detail] = order.order_state.split(':');
  return isSecondaryOrder(order) && state === OrderState.rejected && detail === 'amount_too_small';
}

/** Finds the primary order of `secondary` in `orders`, if it has no other secondary order left there. */
export function findFormerPrimaryOrderOfSecondary(
  orders: Record<string, OrderRecord> | undefined,
  secondary: Pick<OrderRecord, 'order_id'>,
): OrderRecord | undefined {
  const primary = Object.values(orders ?? {}).find((order) => order.oto_order_ids?.includes(secondary.order_id));
  return primary?.oto_order_ids?.some((id) => orders?.[id]) ? undefined : primary;
}

/** Whether the order belongs to a group of orders that trigger or cancel each other. */
export const isOtoco = (order: OrderRecord): boolean =>
  !!order.is_primary_otoco || !!order.oco_ref || isSecondaryOrder(order) || !!order.oto_order_ids;

// The app doesn't use the rules below.

/** Whether the order waits for the fill of its primary one. */
export const isQueued = (order: OrderRecord): boolean => isSecondaryOrder(order) && !order.primary_order_id;

export const isOtocoEditable = (order: Pick<OrderRecord, 'trigger_fill_condition'>): boolean =>
  order.trigger_fill_condition !== 'incremental';
