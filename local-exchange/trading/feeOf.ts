/*
 * Computes the fee of one trade from its size and price, rounded to 8 decimals.
 */
import { BigNumber } from 'bignumber.js';
import type { InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import { isInCoins } from '../markets/Prices.ts';

const FUTURE_FEE = 0.0005;
const OPTION_FEE = 0.0003;
const MAX_OPTION_FEE = 0.125;

/** Taker fee in the settlement currency. Makers pay none. */
export function feeOf(instrument: InstrumentRecord, amount: number, price: number, index: number): number {
  if (instrument.kind === 'spot' || instrument.kind.endsWith('combo')) return 0;
  const size = new BigNumber(amount);
  if (instrument.kind === 'option') {
    const underlying = isInCoins(instrument) ? 1 : index;
    // At an index of 100000 dollars the first part is 30 per unit, but an option price of 100 caps
    // it at 12.5.
    return size
      .times(Math.min(underlying * OPTION_FEE, price * MAX_OPTION_FEE))
      .decimalPlaces(8)
      .toNumber();
  }
  const isLinear = instrument.quote_currency === instrument.settlement_currency;
  // If not linear, 1000 at a price of 100000 is 0.01 coins, with a fee of 0.000005.
  return (isLinear ? size.times(price) : size.div(price)).times(FUTURE_FEE).decimalPlaces(8).toNumber();
}
