import { OptionType, PositionType } from '../enums';
import {
  getExpiryTimestampFromInstrumentString,
  getInstrumentCurrency,
  getInstrumentType,
  getOptionInstrumentProperties,
  PERPETUAL_EXPIRY,
} from './instrumentNames';

const KIND_ORDER: readonly PositionType[] = [PositionType.LinearFuture, PositionType.Future, PositionType.Option];

function sortKeysOf(name: string): number[] {
  const expiry = getExpiryTimestampFromInstrumentString(name);
  return [
    KIND_ORDER.indexOf(getInstrumentType(name)),
    expiry === PERPETUAL_EXPIRY ? 0 : expiry,
    getOptionInstrumentProperties(name).strike,
  ];
}

/** Sorts by currency, then linear futures, other futures and options, then by expiry, strike, and calls before puts. */
export function sortingInstrumentsPredicate(a: string, b: string): number {
  const byCurrency = getInstrumentCurrency(a).localeCompare(getInstrumentCurrency(b));
  if (byCurrency) return byCurrency;
  const keysOfB = sortKeysOf(b);
  // Parts that one of the names lacks give NaN and are skipped
  const difference = sortKeysOf(a)
    .map((key, index) => key - (keysOfB[index] ?? 0))
    .find(Boolean);
  return difference ?? (getOptionInstrumentProperties(a).optionType === OptionType.CALL ? -1 : 1);
}
