import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { getDecimalsAndSteps } from '../numbers/DecimalsAndSteps.ts';
import { stringWithDecimals } from '../numbers/formatNumber.ts';

const MOST_DECIMALS = 4;
const NO_BREAK_SPACE = '\u00a0';

type Options = {
  legs: readonly { instrument_name: string }[];
  value: number;
  /** Otherwise the fewest decimals of any leg, at most four. */
  decimalPlaces?: number;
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
  showPlusSign,
  isAmountValue,
  showTrailingCurrency,
}: Options): string {
  const decimalsOfLegs = legs.map(({ instrument_name }) => {
    const { sizeDecimals, priceDecimals } = getDecimalsAndSteps(instrument_name, { isBlockTrade: true });
    return isAmountValue ? sizeDecimals : priceDecimals;
  });
  const decimals = decimalPlaces ?? Math.min(MOST_DECIMALS, ...decimalsOfLegs);
  const number = stringWithDecimals(value, decimals, '', showPlusSign).replace(' ', NO_BREAK_SPACE);

  const parts = ZolvantTypes.splitInstrument(legs[0]?.instrument_name);
  if (parts?.isReversedFuture) return `$${number}`;
  return showTrailingCurrency && parts ? `${number} ${parts.quote_currency.toUpperCase()}` : number;
}
