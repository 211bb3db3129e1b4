import { current, isDraft } from '@reduxjs/toolkit';
import type { OrderRecord } from '../../api-client/types/orders';
import { findFormerPrimaryOrderOfSecondary, isTriggerOrder } from './orderRules';
import type { UserState } from './UserState';

const FIELDS = ['openOrders', 'triggerOrders'] as const;

const fieldOf = (order: OrderRecord) => (isTriggerOrder(order) ? 'triggerOrders' : 'openOrders');

/**
 * The orders of one instrument, to which a batch of updates is applied. It works on copies, because listing the entries
 * of a draft visits all of them, and a burst can have as many updates as there are orders.
 */
export class InstrumentOrders {
  private readonly state: UserState;
  private readonly name: string;
  private readonly orders: Record<(typeof FIELDS)[number], Map<string, OrderRecord>>;
  private readonly changed = new Set<(typeof FIELDS)[number]>();
  /** Ids of the primary orders, by those of the secondary orders that their fills trigger. */
  private readonly primaryIds = new Map<string, string>();

  constructor(state: UserState, name: string) {
    this.state = state;
    this.name = name;
    const copy = (field: (typeof FIELDS)[number]) => {
      const held = state[field][name] ?? {};
      return new Map(Object.entries(isDraft(held) ? current(held) : held));
    };
    this.orders = { openOrders: copy('openOrders'), triggerOrders: copy('triggerOrders') };
    for (const field of FIELDS) for (const order of this.orders[field].values()) this.link(order);
  }

  keep(order: OrderRecord): void {
    const field = fieldOf(order);
    this.unlink(this.orders[field].get(order.order_id));
    this.orders[field].set(order.order_id, order);
    this.link(order);
    this.changed.add(field);
  }

  remove(order: OrderRecord): void {
    const field = fieldOf(order);
    const orders = this.orders[field];
    if (orders.size === 0) return;
    this.unlink(orders.get(order.order_id));
    if (orders.delete(order.order_id)) this.changed.add(field);
    if (order.is_secondary_oto) this.freePrimaryOf(order);
  }

  writeBack(): void {
    const { state, name } = this;
    for (const field of this.changed) {
      const orders = this.orders[field];
      if (orders.size > 0) state[field][name] = Object.fromEntries(orders);
      else delete state[field][name];
    }
  }

  /** Turns a primary order into an ordinary one when its last secondary order is removed. */
  private freePrimaryOf(secondary: OrderRecord): void {
    const candidate = this.find(this.primaryIds.get(secondary.order_id));
    const group = [candidate, ...(candidate?.oto_order_ids ?? []).map((id) => this.find(id))];
    const held = Object.fromEntries(group.flatMap((order) => (order ? [[order.order_id, order]] : [])));
    const primary = findFormerPrimaryOrderOfSecondary(held, secondary);
    if (!primary) return;
    // A copy, because the record may be shared with other listeners
    const { oto_order_ids: _, is_primary_otoco: __, ...ordinary } = primary;
    this.keep(ordinary);
  }

  private find(id = ''): OrderRecord | undefined {
    return this.orders.triggerOrders.get(id) ?? this.orders.openOrders.get(id);
  }

  private link({ order_id, oto_order_ids = [] }: OrderRecord): void {
    for (const id of oto_order_ids) this.primaryIds.set(id, order_id);
  }

  private unlink(order: OrderRecord | undefined): void {
    for (const id of order?.oto_order_ids ?? []) this.primaryIds.delete(id);
  }
}
