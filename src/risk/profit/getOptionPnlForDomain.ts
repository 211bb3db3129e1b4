import { CurrencyType, type ImpliedVolatilityType, OptionType } from '../enums';
import { getForwardPrice } from '../instruments/impliedRates';
import { isLinearOptionInstrument } from '../instruments/instrumentNames';
import { sanitizeNumber } from '../lines/lines';
import { blackScholes } from '../options/blackScholes';
import { calculateVolatilitySmileForDomain } from '../options/volatilitySmile';
import type { MarketDataByName } from '../records';
import type { InstrumentPnlLines, ReducedPosition } from './PnlLines';

const HOUR_IN_YEARS = 0.000114155;

/** Profits of an option at each index price, with `t` years left and an annual carry of `r`. */
export function getOptionPnlForDomain(
  domain: readonly number[],
  type: CurrencyType,
  r: number,
  t: number,
  position: ReducedPosition,
  strike: number,
  marketData: MarketDataByName,
  optionType: OptionType,
  volatilityMode: ImpliedVolatilityType,
  isFromMarkPrice: boolean,
): InstrumentPnlLines {
  const { instrument, amount, averagePrice } = position;
  const entryPrice = isFromMarkPrice ? (marketData[instrument]?.markPrice ?? Number.NaN) : averagePrice;
  const isLinear = isLinearOptionInstrument(instrument);

  /** `value` is the option's value in dollars. Inverse options are converted to coins at `coinPrice`. */
  const profitOf = (value: number, coinPrice: number): number => {
    if (isLinear) return sanitizeNumber((value - entryPrice) * amount);
    const coins = (value / coinPrice - entryPrice) * amount;
    return sanitizeNumber(type === CurrencyType.FIAT ? coins * coinPrice : coins);
  };

  const volatilitySmile = calculateVolatilitySmileForDomain(
    domain,
    marketData,
    position,
    volatilityMode,
    t,
    HOUR_IN_YEARS,
  );
  const todayLine = domain.map((price, index) => {
    const forward = getForwardPrice(price, r, t);
    // The forward price already includes the carry, so the rate is 0
    const value = blackScholes(optionType, forward, strike, t, 0, volatilitySmile[index] ?? Number.NaN);
    return profitOf(value, forward);
  });
  const sign = optionType === OptionType.CALL ? 1 : -1;
  const expireLine = domain.map((price) => profitOf(Math.max(0, sign * (price - strike)), price));
  return { todayLine, expireLine, volatilitySmile };
}
