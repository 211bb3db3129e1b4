import type { BlockRfqRecord } from '../../api-client/types/blockRfq.ts';
import type { OrderRecord, PositionRecord } from '../../api-client/types/orders.ts';
import {
  findFormerPrimaryOrderOfSecondary,
  isTriggerOrder,
  shouldIgnoreOrderEvent,
  shouldRemoveOrder,
} from './orderRules';
import type { UserChanges, UserState } from './UserState';

// These change the state that they are given, which is a draft of the slice.

const ordersLike = (state: UserState, order: OrderRecord) =>
  isTriggerOrder(order) ? state.triggerOrders : state.openOrders;

function keepOrder(state: UserState, order: OrderRecord): void {
  const orders = ordersLike(state, order);
  const held = orders[order.instrument_name] ?? {};
  held[order.order_id] = order;
  orders[order.instrument_name] = held;
}

function removeOrder(state: UserState, order: OrderRecord): void {
  const { instrument_name: name, order_id } = order;
  const orders = ordersLike(state, order);
  if (!orders[name]) return;
  delete orders[name][order_id];
  if (Object.keys(orders[name]).length === 0) delete orders[name];
  if (!order.is_secondary_oto) return;
  const remaining = { ...state.openOrders[name], ...state.triggerOrders[name] };
  const primary = findFormerPrimaryOrderOfSecondary(remaining, order);
  if (!primary) return;
  // a copy, because the record may be the report itself, which others read too
  const { oto_order_ids: _, is_primary_otoco: __, ...ordinary } = primary;
  keepOrder(state, ordinary);
}

export function applyOrders(state: UserState, reports: readonly OrderRecord[] = []): void {
  for (const order of reports) {
    if (shouldIgnoreOrderEvent(order)) continue;
    if (shouldRemoveOrder(order)) removeOrder(state, order);
    else keepOrder(state, order);
  }
}

export function applyPositions(state: UserState, positions: readonly PositionRecord[] = []): void {
  for (const position of positions) {
    if (position.size === 0) delete state.positions[position.instrument_name];
    else state.positions[position.instrument_name] = position;
  }
}

/** The user may be taker and maker of one RFQ at once; then the taker's record is the one to keep. */
export function applyBlockRfqs(state: UserState, rfqs: readonly BlockRfqRecord[] = []): void {
  for (const rfq of rfqs) {
    const { open } = state.blockRfq;
    const index = open.block_rfqs.findIndex(({ block_rfq_id }) => block_rfq_id === rfq.block_rfq_id);
    if (rfq.state !== 'open') {
      if (index >= 0) open.block_rfqs = open.block_rfqs.filter(({ block_rfq_id }) => block_rfq_id !== rfq.block_rfq_id);
    } else if (index < 0) open.block_rfqs.unshift(rfq);
    else if (open.block_rfqs[index]?.role !== 'taker' || rfq.role === 'taker') open.block_rfqs[index] = rfq;
  }
}

/** Applies what the exchange reported and keeps it for the requests under way. */
export function applyChanges(state: UserState, changes: UserChanges): void {
  applyOrders(state, changes.orders);
  applyPositions(state, changes.positions);
  applyBlockRfqs(state, changes.blockRfqs);
  if (Object.keys(state.requests).length > 0) state.changesMeanwhile.push(changes);
}
