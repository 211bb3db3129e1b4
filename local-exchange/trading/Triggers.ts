/*
 * Decides when a waiting trigger order fires. `watch` compares the price that the order follows
 * with its trigger, after moving the trigger of trailing types and publishing the move. On a hit
 * it closes the old record and returns a new limit or market order, which the caller has to
 * submit.
 */
import type { OrderRecord } from '../../src/api-client/types/orders.ts';
import type { Account } from '../accounts/Account.ts';
import { accountCurrency } from '../accounts/Portfolio.ts';
import { findInstrument, hasLimitPrice } from './newOrder.ts';
import { add, isQueued, type OrderRecords } from './OrderRecords.ts';
import type { TradingContext } from './TradingContext.ts';

/** Trigger orders: stop, take-profit and trailing. */
export class Triggers {
  private readonly context: TradingContext;
  private readonly records: OrderRecords;

  constructor(context: TradingContext, records: OrderRecords) {
    this.context = context;
    this.records = records;
  }

  /** Moves a trailing trigger with the price. If the trigger is reached, returns the order to submit. */
  watch(account: Account, order: OrderRecord): OrderRecord | undefined {
    if (isQueued(order)) return undefined;
    const ticker = this.context.markets.tickers.of(order.instrument_name);
    const price = ticker[order.trigger ?? 'mark_price'] ?? ticker.mark_price;
    const isTake = order.order_type.startsWith('take') || order.order_type === 'trailing_take';
    // Sell stops and buy takes fire on a fall, the other two on a rise. For a sell stop, false !==
    // false gives false.
    const firesAbove = (order.direction === 'buy') !== isTake;
    if (order.order_type.startsWith('trailing') && order.trigger_offset) {
      const next = add(price, firesAbove ? order.trigger_offset : -order.trigger_offset);
      const present = order.trigger_price ?? next;
      // The trigger only ever moves towards the price. For a sell stop with offset 3000, a price
      // of 110000 gives 107000, and a fall to 108000 keeps it, as 105000 is lower.
      order.trigger_price = firesAbove ? Math.min(present, next) : Math.max(present, next);
      // On the first call `present` equals `next`, so the initial trigger isn't published.
      if (order.trigger_price !== present) this.reportTrail(account, order);
    }
    const trigger = order.trigger_price ?? 0;
    if (firesAbove ? price < trigger : price > trigger) return undefined;
    this.records.close(account, order, 'triggered');
    const now = this.context.clock.now();
    // The copy drops the trigger fields, so it can't wait again, and points back through
    // `trigger_order_id`.
    return {
      ...order,
      trigger: undefined,
      trigger_price: undefined,
      trigger_offset: undefined,
      is_secondary_oto: undefined,
      order_id: this.records.newId(order.order_id.split('-')[0] ?? ''),
      order_type: hasLimitPrice(order.order_type) ? 'limit' : 'market',
      order_state: 'open',
      trigger_order_id: order.order_id,
      creation_timestamp: now,
      last_update_timestamp: now,
    };
  }

  private reportTrail(account: Account, { instrument_name, order_id, trigger_price }: OrderRecord) {
    const { markets, publish } = this.context;
    const currency = accountCurrency(findInstrument(markets, instrument_name)).toLowerCase();
    for (const name of [currency, 'any']) {
      publish(`user.trailing_orders.trigger_price.${name}`, { [order_id]: trigger_price }, account);
    }
  }
}
