/*
 * Renders the column titles above the futures spreads: two sortable leg titles on the left and a
 * switch between mark price and bid/ask on the right. Sort presses go through the header sorting
 * hook to the handler from the parent, while the switch only calls back, since the parent owns
 * that mode.
 */
import { HStack } from '../../../design-system/layout/HStack';
import { ListHeader } from '../../../design-system/lists/ListHeader';
import { ListHeaderItem } from '../../../design-system/lists/ListHeaderItem';
import { t } from '../../../i18n/translate';
import { type HandleSort, useHeaderSorting } from '../../../trading/market-rows/useHeaderSorting';
import type { SpreadSortKey } from './useSortFutureSpreads';

interface FuturesSpreadsSortingHeaderProps {
  handleSort: HandleSort<SpreadSortKey>;
  isShowingMarkPrice: boolean;
  onShowMarkPricePress: () => void;
}

export function FuturesSpreadsSortingHeader({
  handleSort,
  isShowingMarkPrice,
  onShowMarkPricePress,
}: FuturesSpreadsSortingHeaderProps) {
  // Yields the sorting props for a given key, spread into each leg title below. The separator
  // between them gets none and stays plain text.
  const sortingOf = useHeaderSorting<SpreadSortKey>('shortLeg', 'asc', handleSort);
  return (
    <ListHeader withLiquidGlass>
      <HStack space={1} style={{ flexShrink: 1, flexWrap: 'wrap' }}>
        <ListHeaderItem text={t('FutureSpreadsSortingHeader.longLeg')} {...sortingOf('longLeg')} />
        <ListHeaderItem text="/" />
        <ListHeaderItem text={t('FutureSpreadsSortingHeader.shortLeg')} {...sortingOf('shortLeg')} />
      </HStack>
      <ListHeaderItem
        isPressable
        text={t(
          isShowingMarkPrice ? 'FutureSpreadsSortingHeader.markPrice' : 'FutureSpreadsSortingHeader.bidAskAmount',
        )}
        onPress={onShowMarkPricePress}
      />
    </ListHeader>
  );
}
