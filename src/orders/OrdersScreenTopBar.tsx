/*
 * Draws a tab for each kind of instrument and writes the chosen kind into a filter that the parent
 * owns. The same filter is the input for the counts on the badges, so the two stay in step.
 */
import { useEffect } from 'react';
import { TopBar } from '../design-system/tabs/TopBar';
import { t } from '../i18n/translate';
import type { InstrumentFilter, SetInstrumentFilter } from '../trading/filters/useInstrumentFilter';
import { useOpenOrdersCountByKind } from './useOpenOrdersCountByKind';

interface OrdersScreenTopBarProps {
  filter: InstrumentFilter;
  setInstrumentFilter: SetInstrumentFilter;
  /** For the tab with all kinds */
  title: string;
  hideCount?: boolean;
  /** Disables all tabs but the one with all kinds */
  isKindTabsDisabled?: boolean;
}

/** Tabs for the kinds of instruments, with the number of open orders in each. */
export function OrdersScreenTopBar({
  filter,
  setInstrumentFilter,
  title,
  hideCount,
  isKindTabsDisabled,
}: OrdersScreenTopBarProps) {
  // Without this, a kind chosen earlier would stay selected on a tab that is now disabled.
  // Enabling the tabs again doesn't bring the earlier kind back.
  useEffect(() => {
    if (isKindTabsDisabled) setInstrumentFilter('kind', 'ALL');
  }, [isKindTabsDisabled, setInstrumentFilter]);

  // The first tab shows the sum of the four: 1 spot, 2 futures, 3 options and 0 combos give 6.
  const { spotsCount, futuresCount, optionsCount, combosCount } = useOpenOrdersCountByKind(filter);
  // A hidden count is undefined rather than 0, because 0 is itself a count that gets passed on.
  const badge = (count: number) => (hideCount ? undefined : count);
  // Disables the combos tab as well as the options tab.
  const hasNoOptions = isKindTabsDisabled || filter.currency === 'USDT';
  return (
    <TopBar
      tabs={[
        { key: 'ALL', name: title, badge: badge(spotsCount + futuresCount + optionsCount + combosCount) },
        { key: 'SPOT', name: t('KindFilterTabs.spot'), badge: badge(spotsCount), disabled: isKindTabsDisabled },
        { key: 'FUTURE', name: t('KindFilterTabs.futures'), badge: badge(futuresCount), disabled: isKindTabsDisabled },
        { key: 'OPTION', name: t('KindFilterTabs.options'), badge: badge(optionsCount), disabled: hasNoOptions },
        { key: 'COMBO', name: t('KindFilterTabs.combos'), badge: badge(combosCount), disabled: hasNoOptions },
      ]}
      selected={filter.kind}
      onChange={(kind) => setInstrumentFilter('kind', kind)}
    />
  );
}
