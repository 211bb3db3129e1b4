import type { BlockRfqRecord } from '../../api-client/types/blockRfq.ts';
import type { OrderRecord, PositionRecord } from '../../api-client/types/orders.ts';
import { InstrumentOrders } from './InstrumentOrders';
import { shouldIgnoreOrderEvent, shouldRemoveOrder } from './orderRules';
import type { UserChanges, UserState } from './UserState';

// These change the state that they are given, which is a draft of the slice.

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
 * The user may be taker and maker of one RFQ at once; then the taker's record is the one to keep. It brings its quotes, so
 * those that were loaded before go.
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
        // They never change, so what shows them needn't render again for each quote
        open.block_rfqs[index] = { ...rfq, legs: held.legs, ...(rfq.hedge && { hedge: held.hedge }) };
      } else if (rfq.role === 'taker') open.block_rfqs[index] = rfq;
    }
  }
}

/** Applies what the exchange reported and keeps it for the requests under way. */
export function applyChanges(state: UserState, changes: UserChanges): void {
  applyOrders(state, changes.orders);
  applyPositions(state, changes.positions);
  applyBlockRfqs(state, changes.blockRfqs);
  if (Object.keys(state.requests).length > 0) state.changesMeanwhile.push(changes);
}

/** Several changes as one, in their order: a burst then costs little more than a single report. */
export const joinChanges = (changes: readonly UserChanges[]): UserChanges => ({
  orders: changes.flatMap(({ orders }) => orders ?? []),
  positions: changes.flatMap(({ positions }) => positions ?? []),
  blockRfqs: changes.flatMap(({ blockRfqs }) => blockRfqs ?? []),
});
