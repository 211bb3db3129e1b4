import { areQuoteCurrenciesTheSame } from '../../src/model/block-rfq/legAmounts.ts';
import { ZolvantTypes } from '../../src/model/instruments/ZolvantTypes.ts';

/** The legs that count for an RFQ's price. Next to options quoted in coins, futures trade at their mark price. */
export const pricedLegsOf = <Leg extends { instrument_name: string }>(legs: readonly Leg[]): readonly Leg[] =>
  areQuoteCurrenciesTheSame(legs)
    ? legs
    : legs.filter(({ instrument_name }) => ZolvantTypes.isOptionInstrument(instrument_name));
