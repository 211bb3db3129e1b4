/*
 * Lays a scrolling list out under column titles that float over it. Each item goes through
 * `renderRow` together with the callback from `useOpenInstrument`, so a press on a row ends in
 * navigation to its instrument. The loading status comes from the store, while the data and keys
 * come from the caller.
 */
import { type ReactElement, type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { Staggered } from '../../design-system/layout/Staggered';
import { LegendList, type LegendListProps } from '../../design-system/lists/LegendList';
import { LIST_HEADER_TOP_INSET, LIST_TOP_INSET } from '../../design-system/theme/layoutSizes';
import { useAppSelector } from '../../store/hooks';
import { marketsStatusSelector } from '../../store/selectors/inventorySelectors';
import { MARKET_ROW_HEIGHT } from './MarketRow';
import { TopFade } from './TopFade';
import { useOpenInstrument } from './useOpenInstrument';

interface MarketListProps<Item> extends Pick<LegendListProps<Item>, 'data' | 'keyExtractor' | 'status'> {
  /** The titles of the columns */
  header: ReactNode;
  /** Keep it stable: a new function renders all rows again */
  renderRow: (item: Item, onPress: (instrumentName: string) => void) => ReactElement;
  /**
   * A falsy value leaves out the whole bottom bar.
   */
  filter?: ReactNode;
}

/** A page of the markets: rows with their column titles above and an optional filter bar below. */
export function MarketList<Item>({ header, renderRow, filter, ...list }: MarketListProps<Item>) {
  const openInstrument = useOpenInstrument();
  // Only a default: `{...list}` comes later in the JSX, so a `status` from the caller wins, even
  // an explicit undefined.
  const marketsStatus = useAppSelector(marketsStatusSelector);
  // Keeps its identity until `renderRow` or the navigation callback changes.
  const renderItem = useCallback(
    ({ item }: { item: Item }) => <Staggered height={MARKET_ROW_HEIGHT}>{renderRow(item, openInstrument)}</Staggered>,
    [renderRow, openInstrument],
  );
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <View style={[styles.header, { top: top + LIST_HEADER_TOP_INSET }]}>{header}</View>
      <TopFade below={80} />
      <LegendList status={marketsStatus} {...list} topInset={LIST_TOP_INSET} renderItem={renderItem} />
      {filter && (
        <BottomFilterContainer>
          <Staggered height={36}>{filter}</Staggered>
        </BottomFilterContainer>
      )}
    </View>
  );
}

/**
 * The titles need a zIndex above the 500 of `TopFade`, or the fade would darken them along with
 * the rows.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { position: 'absolute', left: 0, right: 0, paddingHorizontal: 12, flexDirection: 'row', zIndex: 999 },
});
