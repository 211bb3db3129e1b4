import { areQuoteCurrenciesTheSame } from '../../src/model/block-rfq/legAmounts.ts';
import { ZolvantTypes } from '../../src/model/instruments/ZolvantTypes.ts';

/** The legs that an RFQ's price is about. Where options are paid in coins, a future in dollars trades at its mark price. */
export const pricedLegsOf = <Leg extends { instrument_name: string }>(legs: readonly Leg[]): readonly Leg[] =>
  areQuoteCurrenciesTheSame(legs)
    ? legs
    : legs.filter(({ instrument_name }) => ZolvantTypes.isOptionInstrument(instrument_name));
