import { BigNumber } from 'bignumber.js';
import type { Direction } from '../../src/api-client/types/instruments.ts';
import type { Account } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';
import { tickAt } from '../markets/steps.ts';
import { findInstrument } from '../trading/newOrder.ts';
import { restOf } from '../trading/OrderRecords.ts';

type Burst = {
  account: string;
  count: number;
  instrument_name?: string;
  direction?: Direction;
  /** Of the first order from the mark price, as a share of it. */
  distance?: number;
  isFilled?: boolean;
};

/** What others do to the accounts' orders. */
export function orderActions({ people, orders, markets }: Exchange) {
  const ownerOf = (orderId: string): Account => {
    const owner = people.accounts.find((account) => account.orders.has(orderId));
    if (!owner) throw new Error(`No open order ${orderId}`);
    return owner;
  };

  /** Whatever the market's price. */
  const fillResting = (account: Account, orderId: string, amount = Number.POSITIVE_INFINITY) => {
    const order = orders.records.findOpen(account, orderId);
    const price = order.price === 'market_price' ? markets.prices.mark(order.instrument_name) : order.price;
    orders.fills.fill(account, order, Math.min(amount, restOf(order)), price, 'M');
    orders.reports.sendNews(account);
  };

  return {
    /** Somebody trades with a resting order, wholly or by an amount. */
    fillOrder({ order_id, amount }: { order_id: string; amount?: number }): void {
      fillResting(ownerOf(order_id), order_id, amount);
    },
    /** As if the user had cancelled it elsewhere. */
    cancelOrder({ order_id }: { order_id: string }): void {
      orders.cancel(ownerOf(order_id), order_id);
    },
    /**
     * Places so many small orders at once, each a tick further from the market and with its own notification, and fills
     * them if asked to. They skip the checks, which would take most of the time.
     */
    burst({
      count,
      instrument_name = 'BTC-PERPETUAL',
      direction = 'buy',
      distance = 0.1,
      isFilled = false,
      ...whose
    }: Burst): string[] {
      const account = people.findAccount(whose.account);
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
        orders.reports.sendNews(account);
        if (isFilled) fillResting(account, order.order_id);
        return order.order_id;
      });
    },
  };
}
