import { BigNumber } from 'bignumber.js';
import type { Direction, InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type { OrderRecord, OrderSpecification } from '../../src/api-client/types/orders.ts';
import { getComboLegsFromInstrumentName } from '../../src/model/combos/comboNames.ts';
import type { Account } from '../accounts/Account.ts';
import { accountCurrency, signed } from '../accounts/Portfolio.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { isTriggerType, newOrder } from './newOrder.ts';
import type { TradingContext } from './TradingContext.ts';

export const add = (a: number, b: number) => new BigNumber(a).plus(b).toNumber();
export const opposite = (direction: Direction): Direction => (direction === 'buy' ? 'sell' : 'buy');
export const restOf = (order: OrderRecord) => add(order.amount, -(order.filled_amount ?? 0));
/** Whether a secondary order still waits for the first fill of its primary order. */
export const isQueued = (order: OrderRecord) => order.is_secondary_oto && !order.primary_order_id;

/**
 * The amount of an order that can still be filled. A reduce-only order is limited by the position, or for a combo by
 * the positions in its legs.
 */
export function tradableRest(account: Account, order: OrderRecord): number {
  const { instrument_name, reduce_only, direction } = order;
  if (!reduce_only) return restOf(order);
  const legs = getComboLegsFromInstrumentName(instrument_name) ?? [{ instrument_name, amount: 1 }];
  const against = legs.map((leg) =>
    account.portfolio
      .sizeOf(leg.instrument_name)
      .times(signed(opposite(direction), 1))
      .div(leg.amount)
      .toNumber(),
  );
  return Math.min(restOf(order), Math.max(Math.min(...against), 0));
}

/** Creates, finds and closes orders, and applies fills and closings to linked orders. */
export class OrderRecords {
  private readonly context: TradingContext;
  private lastId = 1000;
  /** All instruments with orders so far, including expired ones. */
  private readonly traded = new Map<string, InstrumentRecord>();

  constructor(context: TradingContext) {
    this.context = context;
  }

  create(instrument: InstrumentRecord, spec: OrderSpecification): OrderRecord {
    this.traded.set(instrument.instrument_name, instrument);
    const id = this.newId(accountCurrency(instrument));
    return newOrder(this.context.markets, instrument, spec, id, this.context.clock.now());
  }

  newId(currency: string): string {
    this.lastId += 1;
    return `${currency}-${this.lastId}`;
  }

  instrumentOf(name: string): InstrumentRecord | undefined {
    return this.traded.get(name) ?? this.context.markets.instruments.get(name);
  }

  findOpen(account: Account, orderId: string): OrderRecord {
    const order = account.orders.get(orderId);
    if (order) return order;
    const isClosed = account.closedOrders.some(({ order_id }) => order_id === orderId);
    throw isClosed ? new ExchangeError(11044, 'not_open_order') : new ExchangeError(10004, 'order_not_found');
  }

  close(account: Account, order: OrderRecord, state: 'filled' | 'cancelled' | 'triggered' | 'rejected'): void {
    order.order_state = state;
    order.last_update_timestamp = this.context.clock.now();
    account.orders.delete(order.order_id);
    account.closedOrders.push(order);
    account.unreported.orders.add(order);
    // The app keeps a triggered secondary order until that order itself is reported as filled or cancelled
    const { trigger_order_id } = order;
    const origin = trigger_order_id
      ? account.closedOrders.find(({ order_id }) => order_id === trigger_order_id)
      : undefined;
    if (origin?.is_secondary_oto) {
      if (state === 'filled') origin.filled_amount = origin.amount;
      else origin.order_state = 'cancelled';
      account.unreported.orders.add(origin);
    }
    for (const id of order.oto_order_ids ?? []) {
      const secondary = account.orders.get(id);
      if (state !== 'filled' && secondary && isQueued(secondary)) this.close(account, secondary, 'cancelled');
    }
  }

  /** A fill activates secondary orders and reduces the other order of a one-cancels-other pair. */
  fillLinked(account: Account, order: OrderRecord, amount: number): void {
    for (const id of order.oto_order_ids ?? []) {
      const secondary = account.orders.get(id);
      if (!secondary) continue;
      const isIncremental = order.trigger_fill_condition === 'incremental';
      if (isQueued(secondary)) {
        secondary.primary_order_id = order.order_id;
        if (isIncremental) secondary.amount = amount;
        if (!isTriggerType(secondary.order_type)) secondary.order_state = 'open';
      } else if (isIncremental) {
        secondary.amount = add(secondary.amount, amount);
      }
      account.unreported.orders.add(secondary);
    }
    if (!order.oco_ref) return;
    for (const other of [...account.orders.values()]) {
      if (other.oco_ref !== order.oco_ref || other === order) continue;
      const left = add(restOf(other), -amount);
      if (left <= 0) this.close(account, other, 'cancelled');
      else other.amount = add(other.amount, -amount);
      account.unreported.orders.add(other);
    }
  }
}
