/*
 * Offers the controls below the pending broker trades: two tabs that choose between pending and
 * active trades, and a toggle for the sorting. It keeps no state, so a press only calls back, and
 * the parent must pass the new value in for the display to change.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { PillToggle, type PillToggleOption } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import { ListSwitch } from '../../trading/filters/ListSwitch';

export type PendingType = 'pending' | 'active';
export type PendingSorting = 'newestFirst' | 'oldestFirst';

type Props = {
  selectedType: PendingType;
  onSelectedTypeChange: (type: PendingType) => void;
  /**
   * Only the pending tab shows a count. A count of 0 is passed on as undefined, so the tab gets no
   * number at all.
   */
  pendingCount: number;
  /**
   * Counts as "newestFirst" if left out.
   */
  selectedSorting?: PendingSorting;
  onSelectedSortingChange: (sorting: PendingSorting) => void;
};

/**
 * A function rather than a constant, so that the labels are translated at each render and not once
 * when the module loads.
 */
const getToggleMenuItems = (): PillToggleOption<PendingSorting>[] => [
  { key: 'newestFirst', label: t('PendingBrokerTradeMenuContent.newestFirst') },
  { key: 'oldestFirst', label: t('PendingBrokerTradeMenuContent.oldestFirst') },
];

export const PendingBrokerTradeMenuContent = ({
  selectedType,
  onSelectedTypeChange,
  pendingCount,
  selectedSorting = 'newestFirst',
  onSelectedSortingChange,
}: Props) => (
  <HStack justifyContent="space-between" style={styles.menu}>
    <HStack space={2} role="tablist" style={styles.group}>
      <ListSwitch
        title={t('PendingBrokerTradeMenuContent.pending')}
        count={pendingCount || undefined}
        isChosen={selectedType === 'pending'}
        onPress={() => onSelectedTypeChange('pending')}
        testID="broker-trades-pending"
      />
      <ListSwitch
        title={t('PendingBrokerTradeMenuContent.active')}
        isChosen={selectedType === 'active'}
        onPress={() => onSelectedTypeChange('active')}
        testID="broker-trades-active"
      />
    </HStack>
    <PillToggle
      options={getToggleMenuItems()}
      value={selectedSorting}
      onChange={onSelectedSortingChange}
      fitToContent
      style={styles.group}
      itemStyle={styles.sorting}
    />
  </HStack>
);

const styles = StyleSheet.create({
  menu: { minHeight: 56, flexWrap: 'wrap' },
  // Long texts take two rows
  group: { marginVertical: 8 },
  sorting: { paddingHorizontal: 8 },
});
