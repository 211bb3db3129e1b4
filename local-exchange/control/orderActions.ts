import { BigNumber } from 'bignumber.js';
import type { Direction } from '../../src/api-client/types/instruments.ts';
import type { OrderEdit, OrderRecord, OrderSpecification } from '../../src/api-client/types/orders.ts';
import { type Account, noChanges } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';
import { tickAt } from '../markets/steps.ts';
import { findInstrument } from '../trading/newOrder.ts';
import { restOf } from '../trading/OrderRecords.ts';

const MINUTE = 60 * 1000;
const DAY = 24 * 60 * MINUTE;

type History = { account: string; recent?: number; historical?: number; instrument_name?: string };

type Burst = {
  account: string;
  count: number;
  instrument_name?: string;
  direction?: Direction;
  /** Distance of the first order from the mark price, as a fraction of it. */
  distance?: number;
  isFilled?: boolean;
};

/** Orders from other clients, fills by the market, and past orders. */
export function orderActions({ people, orders, markets, clock }: Exchange) {
  const ownerOf = (orderId: string): Account => {
    const owner = people.accounts.find((account) => account.orders.has(orderId));
    if (!owner) throw new Error(`No open order ${orderId}`);
    return owner;
  };

  /** Fills an order at its limit price, whatever the market price is. */
  const fillResting = (account: Account, orderId: string, amount = Number.POSITIVE_INFINITY) => {
    const order = orders.records.findOpen(account, orderId);
    const price = order.price === 'market_price' ? markets.prices.mark(order.instrument_name) : order.price;
    orders.fills.fill(account, order, Math.min(amount, restOf(order)), price, 'M');
    orders.reports.sendChanges(account);
  };

  return {
    /** Places an order as if in another client. */
    placeOrder({ account, ...order }: { account: string } & OrderSpecification): OrderRecord {
      return orders.place(people.findAccount(account), order).order;
    },
    /** Edits an order as if in another client. */
    editOrder(edit: OrderEdit): void {
      orders.edit(ownerOf(edit.order_id), edit);
    },
    /** Fills a resting order, completely or by `amount`. */
    fillOrder({ order_id, amount }: { order_id: string; amount?: number }): void {
      fillResting(ownerOf(order_id), order_id, amount);
    },
    /** Cancels an order as if in another client. */
    cancelOrder({ order_id }: { order_id: string }): void {
      orders.cancel(ownerOf(order_id), order_id);
    },
    /** Adds filled orders with their trades: `recent` ones within the last day, `historical` ones before it. */
    addHistory({ account: name, recent = 0, historical = 0, instrument_name = 'BTC-PERPETUAL' }: History): void {
      const account = people.findAccount(name);
      const instrument = findInstrument(markets, instrument_name);
      const amount = instrument.min_trade_amount;
      const present = clock.offset;
      const trade = (age: number, index: number) => {
        clock.offset = present - age;
        // Alternates, so that no large position builds up
        const direction = index % 2 ? 'sell' : 'buy';
        const order = orders.records.create(instrument, { instrument_name, direction, type: 'market', amount });
        orders.fills.fill(account, order, amount, markets.prices.mark(instrument_name), 'T');
      };
      for (let index = historical; index > 0; index--) trade(DAY + index * MINUTE, index);
      for (let index = recent; index > 0; index--) trade((index * DAY) / (recent + 2), index);
      clock.offset = present;
      account.closedOrders.sort((a, b) => a.last_update_timestamp - b.last_update_timestamp);
      account.trades.sort((a, b) => a.timestamp - b.timestamp);
      account.unreported = noChanges();
    },
    /** Makes queries for historical records return the recent ones, too. */
    repeatHistory({ account, isRepeating = true }: { account: string; isRepeating?: boolean }): void {
      people.findAccount(account).historyRepeatsRecent = isRepeating;
    },
    /**
     * Places `count` small orders at once, each one tick further from the market and with its own notification.
     * `isFilled` also fills them. They skip the checks, which would take most of the time.
     */
    burst({
      count,
      instrument_name = 'BTC-PERPETUAL',
      direction = 'buy',
      distance = 0.1,
      isFilled = false,
      ...target
    }: Burst): string[] {
      const account = people.findAccount(target.account);
      const instrument = findInstrument(markets, instrument_name);
      const amount = instrument.min_trade_amount;
      const side = direction === 'buy' ? -1 : 1;
      const first = markets.prices.mark(instrument_name) * (1 + side * distance);
      const tick = tickAt(instrument, first);
      return Array.from({ length: count }, (_, index) => {
        const ticks = new BigNumber(first)
          .div(tick)
          .integerValue()
          .plus(side * index);
        const price = BigNumber.max(ticks, 1).times(tick).toNumber();
        const order = orders.records.create(instrument, { instrument_name, direction, type: 'limit', price, amount });
        orders.submit(account, order);
        orders.reports.sendChanges(account);
        if (isFilled) fillResting(account, order.order_id);
        return order.order_id;
      });
    },
  };
}
