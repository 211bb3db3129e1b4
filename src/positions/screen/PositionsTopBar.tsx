/*
 * Draws the tab bar that switches the positions between kinds of instruments. The badges are
 * counted for the current filter. A tap writes the new kind through `setInstrumentFilter`, and the
 * bar marks whatever `filter.kind` it is given next, as it keeps no selection of its own.
 */
import { TopBar } from '../../design-system/tabs/TopBar';
import { t } from '../../i18n/translate';
import type { InstrumentFilter, SetInstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { usePositionsCountByKind } from '../usePositionsCountByKind';

type PositionsTopBarProps = { filter: InstrumentFilter; setInstrumentFilter: SetInstrumentFilter };

/** Tabs for the kinds of instruments, with the number of positions in each. */
export function PositionsTopBar({ filter, setInstrumentFilter }: PositionsTopBarProps) {
  const { futuresCount, optionsCount } = usePositionsCountByKind(filter);
  // With 2 futures and 3 options the badges are 5, 2 and 3.
  return (
    <TopBar
      tabs={[
        { key: 'ALL', name: t('KindFilterTabs.positions'), badge: futuresCount + optionsCount },
        { key: 'FUTURE', name: t('KindFilterTabs.futures'), badge: futuresCount },
        {
          key: 'OPTION',
          name: t('KindFilterTabs.options'),
          badge: optionsCount,
          disabled: filter.currency === 'USDT',
        },
      ]}
      selected={filter.kind}
      onChange={(kind) => setInstrumentFilter('kind', kind)}
    />
  );
}
