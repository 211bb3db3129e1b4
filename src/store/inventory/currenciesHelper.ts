import type { CurrencyRecord } from '../../api-client/types/instruments';
import { Compare } from '../../model/instruments/Compare';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { Currencies, Instruments } from './InventoryState';

/** Returns the currencies by code, their codes in display order, and the pairs of the linear options in `options`. */
export function currenciesHelper(
  records: readonly CurrencyRecord[],
  options: Instruments = {},
): { currencies: Currencies; currencySymbols: string[]; currencyPairs: string[] } {
  // One name per pair is enough: parsing those of thousands of options would delay the app's start
  const names = new Map(Object.keys(options).map((name) => [name.split('-', 1)[0], name]));
  const pairs = [...names.values()].flatMap((name) => ZolvantTypes.splitInstrument(name)?.currencyPair ?? []);
  return {
    currencies: Object.fromEntries(records.map((record) => [record.currency, record])),
    currencySymbols: records.map(({ currency }) => currency).sort((a, b) => Compare.currencies(a, b)),
    currencyPairs: pairs.sort(),
  };
}
