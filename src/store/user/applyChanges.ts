import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import type { OrderRecord, PositionRecord } from '../../api-client/types/orders';
import { InstrumentOrders } from './InstrumentOrders';
import { shouldIgnoreOrderEvent, shouldRemoveOrder } from './orderRules';
import type { UserChanges, UserState } from './UserState';

// These functions change the draft state that they get.

export function applyOrders(state: UserState, reports: readonly OrderRecord[] = []): void {
  const touched = new Map<string, InstrumentOrders>();
  for (const order of reports) {
    if (shouldIgnoreOrderEvent(order)) continue;
    const name = order.instrument_name;
    const orders = touched.get(name) ?? new InstrumentOrders(state, name);
    touched.set(name, orders);
    if (shouldRemoveOrder(order)) orders.remove(order);
    else orders.keep(order);
  }
  for (const orders of touched.values()) orders.writeBack();
}

export function applyPositions(state: UserState, positions: readonly PositionRecord[] = []): void {
  for (const position of positions) {
    if (position.size === 0) delete state.positions[position.instrument_name];
    else state.positions[position.instrument_name] = position;
  }
}

/**
 * Applies live updates of RFQs. If the user is both taker and maker of an RFQ, the taker's record is kept. A record
 * contains its quotes, so those loaded before are dropped.
 */
export function applyBlockRfqs(state: UserState, rfqs: readonly BlockRfqRecord[] = []): void {
  for (const rfq of rfqs) {
    const { open, quotes } = state.blockRfq;
    delete quotes[rfq.block_rfq_id];
    const index = open.block_rfqs.findIndex(({ block_rfq_id }) => block_rfq_id === rfq.block_rfq_id);
    if (rfq.state !== 'open') {
      if (index >= 0) open.block_rfqs = open.block_rfqs.filter(({ block_rfq_id }) => block_rfq_id !== rfq.block_rfq_id);
    } else if (index < 0) open.block_rfqs.unshift(rfq);
    else {
      const held = open.block_rfqs[index];
      if (held?.role === rfq.role) {
        // Legs and hedge never change. Keep the old objects, so that they don't render again for each quote
        open.block_rfqs[index] = { ...rfq, legs: held.legs, ...(rfq.hedge && { hedge: held.hedge }) };
      } else if (rfq.role === 'taker') open.block_rfqs[index] = rfq;
    }
  }
}

/** Applies live changes, and keeps them to apply again on top of the answers to pending requests. */
export function applyChanges(state: UserState, changes: UserChanges): void {
  applyOrders(state, changes.orders);
  applyPositions(state, changes.positions);
  applyBlockRfqs(state, changes.blockRfqs);
  if (Object.keys(state.requests).length > 0) state.changesMeanwhile.push(changes);
}

/** Joins several changes in order, so that a burst costs little more than a single change. */
export const joinChanges = (changes: readonly UserChanges[]): UserChanges => ({
  orders: changes.flatMap(({ orders }) => orders ?? []),
  positions: changes.flatMap(({ positions }) => positions ?? []),
  blockRfqs: changes.flatMap(({ blockRfqs }) => blockRfqs ?? []),
});
