/*
 * An incoming order takes the levels of the opposite side within its limit, each at the level's
 * price, while a resting order is filled in one go at its own price. Both paths cap the amount by
 * tradableRest, so that a reduce-only order can't go beyond the position, and leave booking and
 * closing to Fills. An incoming order has to be in account.orders beforehand, or take fills
 * nothing.
 */
import type { OrderRecord, PublicTradeRecord } from '../../src/api-client/types/orders.ts';
import type { Account } from '../accounts/Account.ts';
import type { Book } from '../markets/Books.ts';
import { tickAt } from '../markets/steps.ts';
import type { Fills } from './Fills.ts';
import { findInstrument } from './newOrder.ts';
import { add, type OrderRecords, tradableRest } from './OrderRecords.ts';
import type { TradingContext } from './TradingContext.ts';

/** What a resting order can match: the simulated book, and the trades since the last matching. */
export type Offers = Book & { trades: PublicTradeRecord[] };

/** Matches orders with the simulated market. */
export class Matching {
  private readonly context: TradingContext;
  private readonly records: OrderRecords;
  private readonly fills: Fills;

  constructor(context: TradingContext, records: OrderRecords, fills: Fills) {
    this.context = context;
    this.records = records;
    this.fills = fills;
  }

  /** Fills an incoming order as taker. The rest stays in the book or is cancelled. */
  take(account: Account, order: OrderRecord): void {
    const { bids, asks } = this.context.markets.books.ofMarket(order.instrument_name);
    const side = order.direction === 'buy' ? asks : bids;
    const best = side[0]?.price;
    // Has to happen before the limit is read: the order then takes only the best level, and its
    // rest stays in the book at that price.
    if (order.order_type === 'market_limit' && best !== undefined) {
      Object.assign(order, { order_type: 'limit', original_order_type: 'market_limit', price: best });
    }
    const limit = order.price;
    const isWithin = (price: number) =>
      limit === 'market_price' || (order.direction === 'buy' ? price <= limit : price >= limit);
    const levels = side.filter(({ price }) => isWithin(price));
    // A post-only order that would trade moves one tick away from the best opposite price and
    // rests there: with asks from 100 and a tick of 0.5, a buy goes to 99.5.
    if (order.post_only && best !== undefined && levels.length) {
      const tick = tickAt(findInstrument(this.context.markets, order.instrument_name), best);
      order.price = add(best, order.direction === 'buy' ? -tick : tick);
      return;
    }
    const offered = levels.reduce((total, level) => add(total, level.amount), 0);
    // Checked before the first fill, because a fill isn't undone.
    if (order.time_in_force === 'fill_or_kill' && offered < tradableRest(account, order)) {
      this.records.close(account, order, 'cancelled');
      return;
    }
    // The rest is computed anew for each level, as fills shrink both the order and the position: a
    // rest of 15 takes 10 from a level of 10, then 5 from a level of 20.
    for (const level of levels) {
      const amount = Math.min(level.amount, tradableRest(account, order));
      if (amount > 0 && account.orders.has(order.order_id)) this.fills.fill(account, order, amount, level.price, 'T');
    }
    const isResting =
      limit !== 'market_price' && !['immediate_or_cancel', 'fill_or_kill'].includes(order.time_in_force ?? '');
    if (!isResting && account.orders.has(order.order_id)) this.records.close(account, order, 'cancelled');
  }

  /** Fills a resting order as maker if the market has reached its price or traded through it. */
  match(account: Account, order: OrderRecord, { bids, asks, trades }: Offers): void {
    const { price, direction, last_update_timestamp } = order;
    if (price === 'market_price') return;
    const isBuy = direction === 'buy';
    // A level at the order's own price is enough, but a trade has to be strictly beyond it and
    // later than the order's last change.
    const offers = [
      ...(isBuy ? asks : bids).filter((level) => (isBuy ? level.price <= price : level.price >= price)),
      ...trades.filter(
        (trade) => trade.timestamp > last_update_timestamp && (isBuy ? trade.price < price : trade.price > price),
      ),
    ];
    const offered = offers.reduce((total, offer) => add(total, offer.amount), 0);
    const amount = Math.min(offered, tradableRest(account, order));
    if (amount > 0) this.fills.fill(account, order, amount, price, 'M');
  }
}
