import { weakMapMemoize } from '@reduxjs/toolkit';
import { OrderState } from '../api-client/types/enums';
import type { OrderRecord } from '../api-client/types/orders';
import { isSecondaryOrder, isTriggerOrder } from '../store/user/orderRules';
import type { InstrumentFilter } from '../trading/filters/useInstrumentFilter';

/** An order with the take profit and the stop loss that wait for its fill. */
export type OrderWithTpsl = OrderRecord & { nestedOrders?: OrderRecord[] };

type PrimaryOrder = OrderRecord & { oto_order_ids: string[] };

export const isPrimaryOrder = (order: OrderRecord): order is PrimaryOrder => !!order.oto_order_ids?.length;

const WAITING: ReadonlySet<string> = new Set([OrderState.open, OrderState.untriggered]);

/**
 * A test for orphaned orders: the primary order that they were attached to has filled, and they wait on their own.
 * `orders` must include every possible primary order.
 */
function getOrphanTest(orders: readonly OrderRecord[]): (order: OrderRecord) => boolean {
  const attached = new Set(orders.flatMap((order) => (isPrimaryOrder(order) ? order.oto_order_ids : [])));
  return (order) => isSecondaryOrder(order) && WAITING.has(order.order_state) && !attached.has(order.order_id);
}

/** Leaves out primary orders and those attached to one of `all`. */
export function removeOtoOrders(orders: readonly OrderRecord[], all = orders): OrderRecord[] {
  const isOrphaned = getOrphanTest(all);
  return orders.filter((order) => (isSecondaryOrder(order) ? isOrphaned(order) : !isPrimaryOrder(order)));
}

const findAttached = (orders: readonly OrderRecord[]) => {
  const attached = new Map(orders.filter(isSecondaryOrder).map((order) => [order.order_id, order]));
  return ({ oto_order_ids }: PrimaryOrder) => oto_order_ids.flatMap((id) => attached.get(id) ?? []);
};

/** Primary orders, each followed by those attached to it. */
export function extractOtoOrders(
  orders: readonly OrderRecord[],
  mode: Exclude<InstrumentFilter['orderType'], 'all'>,
): OrderRecord[] {
  const attachedTo = findAttached(orders);
  return orders
    .filter(isPrimaryOrder)
    .filter((order) => mode === 'trigger' || !isTriggerOrder(order))
    .flatMap((order) => [order, ...attachedTo(order)]);
}

/** The orders of a type, the newest first. A group of linked orders stays together. */
export function filterOpenOrders(
  openOrders: readonly OrderRecord[],
  triggerOrders: readonly OrderRecord[],
  orderType: InstrumentFilter['orderType'],
): OrderRecord[] {
  const all = [...openOrders, ...triggerOrders];
  const ofType = orderType === 'trigger' ? triggerOrders : openOrders;
  const wanted = orderType === 'all' ? all : [...removeOtoOrders(ofType, all), ...extractOtoOrders(all, orderType)];
  return wanted.sort((a, b) => b.creation_timestamp - a.creation_timestamp);
}

// Memoized, so that only cards with changed orders render again
const nest = weakMapMemoize(
  (order: OrderRecord, ...nestedOrders: OrderRecord[]): OrderWithTpsl => ({ ...order, nestedOrders }),
);

/**
 * One entry per card, with attached orders nested in their primary one. Orphaned orders have a card of their own, which
 * can cancel but not edit them.
 */
export function getOpenOrdersWithTpsl(orders: readonly OrderRecord[]): OrderWithTpsl[] {
  const attachedTo = findAttached(orders);
  const isOrphaned = getOrphanTest(orders);
  return orders
    .filter((order) => !isSecondaryOrder(order) || isOrphaned(order))
    .map((order) => {
      const nestedOrders = isPrimaryOrder(order) ? attachedTo(order) : [];
      return nestedOrders.length > 0 ? nest(order, ...nestedOrders) : order;
    });
}
