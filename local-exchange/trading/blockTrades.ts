import { BigNumber } from 'bignumber.js';
import type { BrokerTradeLeg } from '../../src/api-client/types/brokers.ts';
import type { Direction } from '../../src/api-client/types/instruments.ts';
import type { Account } from '../accounts/Account.ts';
import { signed } from '../accounts/Portfolio.ts';
import type { Booking } from '../accounts/TransactionLog.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { Markets } from '../markets/Markets.ts';

/**
 * Throws if the account can't pay for its side of a block trade. Sold options reduce the price, and need margin only
 * for the part that no bought ones cover.
 */
export function checkBlockFunds(markets: Markets, { portfolio }: Account, legs: readonly BrokerTradeLeg[]): void {
  const trades = legs.map((leg) => ({ ...leg, instrument: markets.instruments.find(leg.instrument_name) }));
  const optionsIn = (side: Direction) =>
    trades.reduce(
      (sum, { instrument, direction, amount }) =>
        instrument.kind === 'option' && direction === side ? sum.plus(amount) : sum,
      new BigNumber(0),
    );
  const uncovered = BigNumber.max(new BigNumber(1).minus(optionsIn('buy').div(optionsIn('sell'))), 0);
  const needs = new Map<string, BigNumber>();
  for (const { instrument, direction, amount, price } of trades) {
    const isOption = instrument.kind === 'option';
    // The margin for sold options doesn't include their price, as the account receives it
    const { currency, amount: reserve } = portfolio.reserve(instrument, direction, amount, isOption ? 0 : price);
    const need = isOption ? signed(direction, amount).times(price).plus(reserve.times(uncovered)) : reserve;
    needs.set(currency, need.plus(needs.get(currency) ?? 0));
  }
  for (const { currency, margin_balance } of portfolio.summaries()) {
    if (needs.get(currency)?.gt(Math.max(margin_balance, 0))) throw new ExchangeError(10009, 'not_enough_funds');
  }
}

/** Books the account's side of a block trade. */
export function bookBlock(markets: Markets, account: Account, legs: readonly BrokerTradeLeg[], booking: Booking): void {
  for (const { instrument_name, direction, amount, price } of legs) {
    const instrument = markets.instruments.find(instrument_name);
    account.portfolio.trade(instrument, signed(direction, amount), price, booking);
    if (instrument.kind !== 'spot') account.unreported.positions.add(instrument_name);
  }
}
