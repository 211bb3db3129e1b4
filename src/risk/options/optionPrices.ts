import type { OptionType } from '../enums';
import { blackScholes } from './blackScholes';
import { getRangeNumbers, isValidRange, type Range } from './ranges';

/** The inputs of an option's price that can be varied over a range. */
export const RangeType = {
  UnderlyingRange: 'UnderlyingRange',
  TimeRange: 'TimeRange',
  VolatilityRange: 'VolatilityRange',
  StrikeRange: 'StrikeRange',
} as const;
export type RangeType = (typeof RangeType)[keyof typeof RangeType];

export type PriceAxis = { range: Range; rangeType: RangeType };

type Prices = { domain: readonly number[]; values: number[] };
type Terms = [underlyingPrice: number, strike: number, volatility: number, years: number, type: OptionType];

/** Undiscounted price of an option on a forward. The volatility is a fraction. */
export const black76 = (...[underlyingPrice, strike, volatility, years, type]: Terms): number =>
  blackScholes(type, underlyingPrice, strike, years, 0, volatility);

/** The option's price with some inputs replaced. */
function priceWith(terms: Terms, replaced: Partial<Record<RangeType, number>>): number {
  const [underlyingPrice, strike, volatility, years, type] = terms;
  return black76(
    replaced.UnderlyingRange ?? underlyingPrice,
    replaced.StrikeRange ?? strike,
    replaced.VolatilityRange ?? volatility,
    replaced.TimeRange ?? years,
    type,
  );
}

/** Option prices over each range, varying one input at a time. */
export function calculateOptionPrices(
  ...args: [...Terms, ranges: Partial<Record<RangeType, Range>>]
): Partial<Record<RangeType, Prices>> {
  const [underlyingPrice, strike, volatility, years, type, ranges] = args;
  const terms: Terms = [underlyingPrice, strike, volatility, years, type];
  const pricesOver = (rangeType: RangeType, range: Range): Prices => {
    const domain = getRangeNumbers(range);
    return { domain, values: domain.map((value) => priceWith(terms, { [rangeType]: value })) };
  };
  return Object.fromEntries(
    Object.values(RangeType).flatMap((rangeType) => {
      const range = ranges[rangeType];
      return range ? [[rangeType, pricesOver(rangeType, range)]] : [];
    }),
  );
}

/** Option prices over two inputs, with a row in `z` for each value of the first axis. */
export function calculateOptionPrices3dSurface(...args: [...Terms, first: PriceAxis, second: PriceAxis]) {
  const [underlyingPrice, strike, volatility, years, type, first, second] = args;
  const terms: Terms = [underlyingPrice, strike, volatility, years, type];
  if (!isValidRange(first.range) || !isValidRange(second.range)) throw new Error('Range is not valid');
  const domain1 = getRangeNumbers(first.range);
  const domain2 = getRangeNumbers(second.range);
  const z = domain1.map((a) => domain2.map((b) => priceWith(terms, { [second.rangeType]: b, [first.rangeType]: a })));
  return { domain1, domain2, z };
}
