import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { getDecimalsAndSteps } from '../numbers/DecimalsAndSteps.ts';
import { countDecimals } from '../numbers/decimalArithmetic.ts';
import { formatSigned } from '../numbers/formatNumber.ts';

const MOST_DECIMALS = 4;
const NO_BREAK_SPACE = '\u00a0';

type Legs = readonly { instrument_name: string }[];

/**
 * The fewest decimals that any leg's price or amount has, at most four. A future in dollars doesn't count beside options
 * that are quoted in coins.
 */
export function getStructureDecimals(legs: Legs, isAmountValue = false): number {
  const quoteOf = (leg: Legs[number] | undefined) => ZolvantTypes.splitInstrument(leg?.instrument_name)?.quote_currency;
  const quotedAlike = legs.filter((leg) => quoteOf(leg) === quoteOf(legs[0]));
  const decimalsOfLegs = quotedAlike.map(({ instrument_name }) => {
    const { sizeDecimals, priceDecimals } = getDecimalsAndSteps(instrument_name, { isBlockTrade: true });
    return isAmountValue ? sizeDecimals : priceDecimals;
  });
  return Math.min(MOST_DECIMALS, ...decimalsOfLegs);
}

type Options = {
  legs: Legs;
  value: number;
  /** Otherwise those of `getStructureDecimals`. */
  decimalPlaces?: number;
  /** At least all that the value has, for a price that somebody trades at. */
  isWhole?: boolean;
  showPlusSign?: boolean;
  /** An amount instead of a price. */
  isAmountValue?: boolean;
  showTrailingCurrency?: boolean;
};

/** The price of a structure as text: in dollars for inverse futures, otherwise as the legs are quoted. */
export function getInstrumentBasedFormattedValue({
  legs,
  value,
  decimalPlaces,
  isWhole,
  showPlusSign,
  isAmountValue,
  showTrailingCurrency,
}: Options): string {
  const least = decimalPlaces ?? getStructureDecimals(legs, isAmountValue);
  const decimals = isWhole ? Math.max(least, countDecimals(value)) : least;
  const number = formatSigned(value, decimals, '', showPlusSign).replace(' ', NO_BREAK_SPACE);

  const parts = ZolvantTypes.splitInstrument(legs[0]?.instrument_name);
  if (parts?.isReversedFuture) return `$${number}`;
  return showTrailingCurrency && parts ? `${number} ${parts.quote_currency.toUpperCase()}` : number;
}
