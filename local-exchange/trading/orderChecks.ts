/*
 * Checks an order against the price limits, the positions it may reduce and the available funds.
 * The functions don't depend on each other, return nothing if the order passes, and skip orders
 * that aren't `open`.
 */
import type { OrderRecord } from '../../src/api-client/types/orders.ts';
import type { Account } from '../accounts/Account.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { Markets } from '../markets/Markets.ts';
import { tradableRest } from './OrderRecords.ts';

// These throw if an order can't be accepted. Untriggered orders pass; they are checked again when they trigger.

export function checkPrice(markets: Markets, { price, direction, instrument_name, order_state }: OrderRecord): void {
  // Market orders have no price to compare with the limits.
  if (price === 'market_price' || order_state !== 'open') return;
  const { min_price, max_price } = markets.tickers.of(instrument_name);
  if (direction === 'buy' && price > max_price) {
    throw new ExchangeError(10007, `price_too_high ${max_price}`, { limit: max_price });
  }
  if (direction === 'sell' && price < min_price) {
    throw new ExchangeError(10005, `price_too_low ${min_price}`, { limit: min_price });
  }
}

export function checkReduceOnly(account: Account, order: OrderRecord): void {
  // Refuses the order only if nothing of it can trade. If a part can, it passes.
  if (!order.reduce_only || order.order_state !== 'open' || tradableRest(account, order) > 0) return;
  throw new ExchangeError(11030, 'other_reject invalid_reduce_only_order');
}

/**
 * An edit passes the old order as `replaced`, so only the additional margin must be available:
 * going from 0.02 to 0.03 needs 0.01.
 */
export function checkFunds(markets: Markets, account: Account, order: OrderRecord, replaced?: OrderRecord): void {
  if (order.reduce_only || order.order_state !== 'open') return;
  // Margin needs a number, so market orders are valued at the mark price.
  const price = order.price === 'market_price' ? markets.prices.mark(order.instrument_name) : order.price;
  const needed = account.portfolio.orderMargin({ ...order, price });
  const freed = replaced ? account.portfolio.orderMargin(replaced).amount : 0;
  // A currency without a summary counts as having no funds.
  const summary = account.portfolio.summaries().find(({ currency }) => currency === needed.currency);
  if (needed.amount.minus(freed).gt(summary?.available_funds ?? 0)) throw new ExchangeError(10009, 'not_enough_funds');
}
