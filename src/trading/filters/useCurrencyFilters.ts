import { weakMapMemoize } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import {
  combosCurrencyPairsByComboCategorySelector,
  futureSpreadsSelector,
} from '../../store/selectors/comboSelectors';
import {
  futuresSelector,
  optionsSelector,
  settlementCurrencySymbolsSelector,
} from '../../store/selectors/inventorySelectors';
import type { InstrumentFilterKind } from './useInstrumentFilter';

/** The kind of a list, which decides by which currencies it can be filtered. */
export type CurrencyFilterKind = InstrumentFilterKind | 'BLOCK_RFQ' | 'BLOCK' | 'COMBO_BOOK';

export const getActiveInstrumentNames = (instruments: Readonly<Record<string, InstrumentRecord>>): string[] =>
  Object.values(instruments)
    .filter(({ is_active }) => is_active)
    .map(({ instrument_name }) => instrument_name);

/** The currency of each instrument, with duplicates. For linear instruments, that is the settlement currency. */
export const getCurrencies = (instrumentNames: readonly string[]): string[] =>
  instrumentNames.flatMap((name) => ZolvantTypes.splitInstrument(name)?.currency ?? []);

/** Memoized, so that all filters on the screens share one pass over the instruments. */
const getActiveCurrencies = weakMapMemoize((instruments: Readonly<Record<string, InstrumentRecord>>) => [
  ...new Set(getCurrencies(getActiveInstrumentNames(instruments))),
]);

type Options = {
  /** Leaves out "ALL". */
  hideAll?: boolean;
  /** If false, keeps the order of the inventory. */
  shouldSort?: boolean;
};

/** The currencies that a list of this kind can be filtered by, "ALL" first. */
export function useCurrencyFilters(
  kind: CurrencyFilterKind,
  { hideAll = false, shouldSort = true }: Options = {},
): string[] {
  const futures = useAppSelector(futuresSelector);
  const options = useAppSelector(optionsSelector);
  const spreads = useAppSelector(futureSpreadsSelector);
  const settlementCurrencies = useAppSelector(settlementCurrencySymbolsSelector);
  const comboPairs = useAppSelector((state) => combosCurrencyPairsByComboCategorySelector(state, 'all'));

  return useMemo(() => {
    const ofFutures = () => getActiveCurrencies(futures);
    const ofOptions = () => getActiveCurrencies(options);
    const sources: Record<CurrencyFilterKind, () => readonly string[]> = {
      ALL: () => [...ofFutures(), ...ofOptions()],
      FUTURE: ofFutures,
      SPOT: ofFutures,
      OPTION: ofOptions,
      COMBO: ofOptions,
      FUTURES_SPREADS: () => getCurrencies(spreads.map(({ instrumentName }) => instrumentName)),
      BLOCK_RFQ: () => settlementCurrencies,
      BLOCK: () => settlementCurrencies,
      COMBO_BOOK: () => comboPairs,
    };
    const currencies = [...new Set(sources[kind]())];
    if (shouldSort) currencies.sort();
    return hideAll ? currencies : ['ALL', ...currencies];
  }, [futures, options, spreads, settlementCurrencies, comboPairs, kind, hideAll, shouldSort]);
}
