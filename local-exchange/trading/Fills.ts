/*
 * A fill books the trade in the portfolio first, then updates the order's filled amount and
 * average price, keeps the user's own trade record, and at last closes a filled order and updates
 * the orders linked to it. An order can pass through here several times, once for each part that
 * is filled. Nothing is published: changed orders, trades and positions collect in
 * account.unreported until the reports send them. Expired positions go straight to the portfolio,
 * without an order or a trade record.
 */
import { BigNumber } from 'bignumber.js';
import type { Direction, InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type { OrderRecord, UserTradeRecord } from '../../src/api-client/types/orders.ts';
import type { Account } from '../accounts/Account.ts';
import { signed } from '../accounts/Portfolio.ts';
import type { Booking } from '../accounts/TransactionLog.ts';
import { feeOf } from './feeOf.ts';
import { findInstrument } from './newOrder.ts';
import { type OrderRecords, opposite } from './OrderRecords.ts';
import type { TradingContext } from './TradingContext.ts';

/** Applies trades to orders, balances and positions. */
export class Fills {
  private readonly context: TradingContext;
  private readonly records: OrderRecords;

  constructor(context: TradingContext, records: OrderRecords) {
    this.context = context;
    this.records = records;
  }

  /** `liquidity` is "T" for taker and "M" for maker. */
  fill(account: Account, order: OrderRecord, amount: number, price: number, liquidity: 'T' | 'M'): void {
    const { markets } = this.context;
    const instrument = findInstrument(markets, order.instrument_name);
    // The tape shows the taker's direction. A resting buy order is hit by a seller, so its trade
    // is recorded as a sell; the user's own record below gets the order's direction again.
    const direction = liquidity === 'T' ? order.direction : opposite(order.direction);
    const trade = markets.tape.record({ instrument_name: order.instrument_name, price, amount, direction });
    const index = markets.indexes.price(instrument.price_index);
    const fee = liquidity === 'T' ? feeOf(instrument, amount, price, index) : 0;
    const feeCurrency = instrument.settlement_currency;
    this.book(account, instrument, order.direction, amount, price, {
      type: 'trade',
      commission: fee,
      trade_id: trade.trade_id,
      order_id: order.order_id,
    });

    const before = new BigNumber(order.filled_amount ?? 0);
    const filled = before.plus(amount);
    // Average weighted by amount: 10 filled at 100 and now 30 at 104 give (1000 + 3120) / 40 =
    // 103.
    const average = before
      .times(order.average_price ?? 0)
      .plus(new BigNumber(price).times(amount))
      .div(filled);
    order.average_price = average.decimalPlaces(8).toNumber();
    order.filled_amount = filled.toNumber();
    order.last_update_timestamp = this.context.clock.now();
    const isFilled = filled.gte(order.amount);
    account.unreported.orders.add(order);
    const own: UserTradeRecord = {
      ...trade,
      index_price: trade.index_price ?? 0,
      order_id: order.order_id,
      direction: order.direction,
      contracts: new BigNumber(amount).div(instrument.contract_size ?? 1).toNumber(),
      fee,
      fee_currency: feeCurrency,
      liquidity,
      state: isFilled ? 'filled' : 'open',
    };
    if (instrument.kind === 'option') {
      own.underlying_price = markets.tickers.of(order.instrument_name).underlying_price;
    }
    account.trades.push(own);
    account.unreported.trades.push(own);
    // Closing as filled leaves queued secondary orders in place, so that fillLinked can still find
    // and activate them. A partial fill activates them too.
    if (isFilled) this.records.close(account, order, 'filled');
    this.records.fillLinked(account, order, amount);
  }

  /** Settles positions in expired instruments at their last price. */
  settleExpired(account: Account): void {
    const { markets } = this.context;
    for (const [name, { instrument, size }] of account.portfolio.positions) {
      // A zero size has nothing left to settle, which also keeps a settled position from being
      // booked again.
      if (size.isZero() || markets.instruments.has(name)) continue;
      account.portfolio.trade(instrument, size.negated(), markets.prices.mark(name), { type: 'delivery' });
      account.unreported.positions.add(name);
    }
  }

  /** A combo trade is booked as trades in its legs, at prices that add up to the combo's. */
  private book(
    account: Account,
    instrument: InstrumentRecord,
    direction: Direction,
    amount: number,
    price: number,
    booking: Booking,
  ) {
    const { markets } = this.context;
    const legs = markets.instruments.legsOf(instrument.instrument_name);
    const marks = legs.map((leg) => markets.prices.mark(leg.instrument_name));
    // Legs trade at their mark prices, and the first one absorbs what is missing to the combo's
    // price. With legs of 2 at 10 and -1 at 5 the marks give 15; for a price of 16 the first leg
    // trades at 10 + 1 / 2 = 10.5.
    const difference = price - legs.reduce((total, leg, index) => total + leg.amount * (marks[index] ?? 0), 0);
    const parts = legs.length
      ? legs.map((leg, index) => ({
          instrument: findInstrument(markets, leg.instrument_name),
          ratio: leg.amount,
          price: (marks[index] ?? 0) + (index === 0 ? difference / leg.amount : 0),
        }))
      : [{ instrument, ratio: 1, price }];
    for (const part of parts) {
      // A negative ratio turns the direction round: selling 3 combos buys 3 of a leg with ratio
      // -1.
      const size = signed(direction, amount).times(part.ratio);
      const combo = legs.length ? { combo_id: instrument.instrument_name } : {};
      account.portfolio.trade(part.instrument, size, part.price, { ...booking, ...combo });
      if (part.instrument.kind !== 'spot') account.unreported.positions.add(part.instrument.instrument_name);
    }
  }
}
