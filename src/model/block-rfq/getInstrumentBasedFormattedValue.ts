import { type InstrumentNameParts, ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { getDecimalsAndSteps } from '../numbers/DecimalsAndSteps.ts';
import { countDecimals } from '../numbers/decimalArithmetic.ts';
import { formatSigned } from '../numbers/formatNumber.ts';

const MAX_DECIMALS = 4;
const NO_BREAK_SPACE = '\u00a0';

type Legs = readonly { instrument_name: string }[];

/**
 * The leg whose currency a structure is priced in: an option, if there is one. Futures next to options in coins trade
 * at their own price in dollars.
 */
export function getPricedLeg(legs: Legs): InstrumentNameParts | undefined {
  const leg = legs.find(({ instrument_name }) => ZolvantTypes.isOptionInstrument(instrument_name)) ?? legs[0];
  return ZolvantTypes.splitInstrument(leg?.instrument_name) ?? undefined;
}

/** Decimals of a structure's price or amount: the fewest of the legs in its currency, at most four. */
export function getStructureDecimals(legs: Legs, isAmountValue = false): number {
  const quoteCurrency = getPricedLeg(legs)?.quote_currency;
  const quotedAlike = legs.filter(
    ({ instrument_name }) => ZolvantTypes.splitInstrument(instrument_name)?.quote_currency === quoteCurrency,
  );
  const decimalsOfLegs = quotedAlike.map(({ instrument_name }) => {
    const { sizeDecimals, priceDecimals } = getDecimalsAndSteps(instrument_name, { isBlockTrade: true });
    return isAmountValue ? sizeDecimals : priceDecimals;
  });
  return Math.min(MAX_DECIMALS, ...decimalsOfLegs);
}

type Options = {
  legs: Legs;
  value: number;
  /** By default, those of `getStructureDecimals`. */
  decimalPlaces?: number;
  /** Never rounds, for prices that can be or have been traded. */
  isExact?: boolean;
  showPlusSign?: boolean;
  /** An amount instead of a price. */
  isAmountValue?: boolean;
  showTrailingCurrency?: boolean;
};

/** Formats the price of a structure: with "$" for inverse futures, otherwise as its legs are quoted. */
export function getInstrumentBasedFormattedValue({
  legs,
  value,
  decimalPlaces,
  isExact,
  showPlusSign,
  isAmountValue,
  showTrailingCurrency,
}: Options): string {
  const least = decimalPlaces ?? getStructureDecimals(legs, isAmountValue);
  const decimals = isExact ? Math.max(least, countDecimals(value)) : least;
  const number = formatSigned(value, decimals, '', showPlusSign).replace(' ', NO_BREAK_SPACE);

  const parts = getPricedLeg(legs);
  if (parts?.isReversedFuture) return `$${number}`;
  return showTrailingCurrency && parts ? `${number} ${parts.quote_currency.toUpperCase()}` : number;
}
