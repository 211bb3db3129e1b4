import { weakMapMemoize } from '@reduxjs/toolkit';
import { OrderState } from '../api-client/types/enums.ts';
import type { OrderRecord } from '../api-client/types/orders.ts';
import { isSecondaryOrder, isTriggerOrder } from '../store/user/orderRules';
import type { InstrumentFilter } from '../trading/filters/useInstrumentFilter';

/** An order with the take profit and the stop loss that wait for its fill. */
export type OrderWithTpsl = OrderRecord & { nestedOrders?: OrderRecord[] };

type PrimaryOrder = OrderRecord & { oto_order_ids: string[] };

export const isPrimaryOrder = (order: OrderRecord): order is PrimaryOrder => !!order.oto_order_ids?.length;

const WAITING: ReadonlySet<string> = new Set([OrderState.open, OrderState.untriggered]);

/**
 * A test for attached orders that outlived their primary one: it has filled, and they wait in the market by themselves.
 * `orders` are all that the primary one may be among.
 */
function findsLeftAlone(orders: readonly OrderRecord[]): (order: OrderRecord) => boolean {
  const attached = new Set(orders.flatMap((order) => (isPrimaryOrder(order) ? order.oto_order_ids : [])));
  return (order) => isSecondaryOrder(order) && WAITING.has(order.order_state) && !attached.has(order.order_id);
}

/** Leaves out primary orders and those attached to one of `all`. */
export function removeOtoOrders(orders: readonly OrderRecord[], all = orders): OrderRecord[] {
  const isLeftAlone = findsLeftAlone(all);
  return orders.filter((order) => (isSecondaryOrder(order) ? isLeftAlone(order) : !isPrimaryOrder(order)));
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

// The same orders give the same object, so that only the cards of others are rendered again
const nest = weakMapMemoize(
  (order: OrderRecord, ...nestedOrders: OrderRecord[]): OrderWithTpsl => ({ ...order, nestedOrders }),
);

/**
 * One entry for each card: attached orders stand within their primary one. Those that it has left alone have a card of
 * their own, which can cancel but not edit them.
 */
export function getOpenOrdersWithTpsl(orders: readonly OrderRecord[]): OrderWithTpsl[] {
  const attachedTo = findAttached(orders);
  const isLeftAlone = findsLeftAlone(orders);
  return orders
    .filter((order) => !isSecondaryOrder(order) || isLeftAlone(order))
    .map((order) => {
      const nestedOrders = isPrimaryOrder(order) ? attachedTo(order) : [];
      return nestedOrders.length > 0 ? nest(order, ...nestedOrders) : order;
    });
}
