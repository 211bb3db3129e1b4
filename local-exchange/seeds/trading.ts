/*
 * Fills the accounts of demo logins marked for trading by placing real orders through the
 * exchange's own order service while its shared clock is set back. The time shifts live in
 * `clock.offset`, which everything reading the clock sees, so the code runs without awaiting
 * anything and puts the offset back at the end. Recent positions and open orders come last, an
 * hour before the present.
 */
import type { OrderSpecification } from '../../src/api-client/types/orders.ts';
import type { Account } from '../accounts/Account.ts';
import { DEMO_LOGINS } from '../accounts/demoLogins.ts';
import type { Exchange } from '../Exchange.ts';
import { tickAt } from '../markets/steps.ts';

const HOUR = 3600 * 1000;
const PAST_TRADES = 60;

/** Gives the trading demo users what a few weeks would leave: past trades, positions and open orders. */
export function seedTrading(exchange: Exchange): void {
  for (const { email } of DEMO_LOGINS.filter(({ trades }) => trades)) {
    tradeForWeeks(exchange, exchange.people.findAccount(email));
  }
}

function tradeForWeeks({ orders, markets, clock }: Exchange, account: Account) {
  const present = clock.offset;
  // Chosen while the clock still shows the present, so that the option has more than 20 days left
  // now and not merely at some past moment. May find nothing, in which case the option trade
  // further down is skipped.
  const option = markets.instruments
    .all()
    .filter((one) => one.option_type === 'call' && one.settlement_currency === 'BTC')
    .find(
      (one) =>
        one.expiration_timestamp > clock.now() + 20 * 24 * HOUR && markets.prices.mark(one.instrument_name) < 0.06,
    );
  // Rounds a share of the mark price to the instrument's tick. With a tick of 0.5, 95000.3 becomes
  // 190001 ticks and so 95000.5; `toFixed(8)` cuts off the floating-point remainder that the
  // multiplication can leave.
  const near = (name: string, factor: number) => {
    const instrument = markets.instruments.get(name);
    const price = markets.prices.mark(name) * factor;
    const tick = instrument ? tickAt(instrument, price) : 1;
    return Number((Math.round(price / tick) * tick).toFixed(8));
  };
  const market = (instrument_name: string, direction: 'buy' | 'sell', amount: number): OrderSpecification => ({
    instrument_name,
    direction,
    type: 'market',
    amount,
  });

  // Placed with the clock set back, so that their prices, ids and timestamps match the market of that time
  for (let i = PAST_TRADES; i > 0; i--) {
    // Counts from the fixed `present`, not from the last offset, so steps don't add up: the first
    // trade lies 420 hours back, the last 7.
    clock.offset = present - i * 7 * HOUR;
    const name = i % 3 ? 'BTC-PERPETUAL' : 'ETH-PERPETUAL';
    // For i = 60 this sells 110 of ETH-PERPETUAL; for i = 59 it buys 130 of BTC-PERPETUAL, as 59 %
    // 7 is 3.
    orders.place(account, market(name, i % 2 ? 'buy' : 'sell', name.startsWith('BTC') ? 100 + 10 * (i % 7) : 50 + i));
    if (i % 10 === 0) {
      const { order } = orders.place(account, {
        ...market('BTC-PERPETUAL', 'buy', 500),
        type: 'limit',
        price: near('BTC-PERPETUAL', 0.99),
      });
      // An order that is no longer among the account's orders can't be cancelled, so this checks
      // first. The cancelled ones give the order history some variety.
      if (account.orders.has(order.order_id)) orders.cancel(account, order.order_id);
    }
  }
  clock.offset = present - HOUR;
  orders.place(account, market('BTC-PERPETUAL', 'buy', 5000));
  orders.place(account, market('ETH-PERPETUAL', 'sell', 2000));
  orders.place(account, market('BTC_USDC-PERPETUAL', 'buy', 0.05));
  if (option) orders.place(account, market(option.instrument_name, 'buy', 0.5));
  for (const [name, direction, amount, factor] of [
    ['BTC-PERPETUAL', 'buy', 1000, 0.95],
    ['BTC-PERPETUAL', 'sell', 1000, 1.05],
    ['ETH-PERPETUAL', 'buy', 500, 0.94],
  ] as const) {
    orders.place(account, { ...market(name, direction, amount), type: 'limit', price: near(name, factor) });
  }
  // Closes at most the long position bought above, since it only reduces, once the mark price has
  // fallen to about 80 % of its level at seeding.
  orders.place(account, {
    ...market('BTC-PERPETUAL', 'sell', 5000),
    type: 'stop_market',
    trigger: 'mark_price',
    trigger_price: near('BTC-PERPETUAL', 0.8),
    reduce_only: true,
  });
  clock.offset = present;
}
