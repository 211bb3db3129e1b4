import { useMemo } from 'react';
import { ComboCategory } from '../../model/combos/combos';
import { useAppSelector } from '../../store/hooks';
import { comboGroupsCurrencySelector, combosDetailsCurrencySelector } from '../../store/selectors/comboSelectors';
import type { CategoryFilter } from './ComboBooksCategorySelect';

type Filter = { currencyPair: string; filterValue: string; categoryFilter: CategoryFilter };

/**
 * The ids of the combos to list, grouped by category. The text is searched in ids, strategy names and legs. Future
 * spreads are left out: they are listed with the futures.
 */
export function useFilteredComboBookGroups({ currencyPair, filterValue, categoryFilter }: Filter): string[] {
  const combos = useAppSelector((state) => combosDetailsCurrencySelector(state, currencyPair));
  const groups = useAppSelector((state) => comboGroupsCurrencySelector(state, currencyPair));

  return useMemo(() => {
    const ids = groups
      .filter(({ category }) => category !== ComboCategory.FutureSpread)
      .filter(({ category }) => categoryFilter === 'all' || category === categoryFilter)
      .flatMap(({ combosIds }) => combosIds);
    if (!filterValue) return ids;

    const wanted = filterValue.toLocaleLowerCase();
    return ids.filter((id) => {
      const { type = '', legs = [] } = combos[id] ?? {};
      const texts = [id, type, ...legs.map(({ instrument_name }) => instrument_name)];
      return texts.some((text) => text.toLocaleLowerCase().includes(wanted));
    });
  }, [combos, groups, filterValue, categoryFilter]);
}
