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
     * Places so many small orders far from the market at once, each with its own notification, and fills them if asked
     * to. They skip the checks, which would take most of the time.
     */
    burst({
      count,
      instrument_name = 'BTC-PERPETUAL',
      direction = 'buy',
      isFilled = false,
      ...whose
    }: Burst): string[] {
      const account = people.findAccount(whose.account);
      const instrument = findInstrument(markets, instrument_name);
      const far = markets.prices.mark(instrument_name) * (direction === 'buy' ? 0.9 : 1.1);
      const tick = tickAt(instrument, far);
      const price = new BigNumber(far).div(tick).integerValue().times(tick).toNumber();
      const amount = instrument.min_trade_amount;
      return Array.from({ length: count }, () => {
        const order = orders.records.create(instrument, { instrument_name, direction, type: 'limit', price, amount });
        orders.submit(account, order);
        orders.reports.sendNews(account);
        if (isFilled) fillResting(account, order.order_id);
        return order.order_id;
      });
    },
  };
}
