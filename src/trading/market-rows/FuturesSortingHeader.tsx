/*
 * Lays out the headings above a list of futures, with name, price and daily change on the left and
 * volume on the right. One useHeaderSorting call serves all of them: sortingOf turns a sort key
 * into the props of its heading, and handleSort comes from the parent.
 */
import { memo } from 'react';
import { HStack } from '../../design-system/layout/HStack';
import { ListHeader } from '../../design-system/lists/ListHeader';
import { ListHeaderItem } from '../../design-system/lists/ListHeaderItem';
import { t } from '../../i18n/translate';
import { type HandleSort, useHeaderSorting } from './useHeaderSorting';
import type { SortKey } from './useSortInstruments';

export const FuturesSortingHeader = memo(function FuturesSortingHeader({
  handleSort,
}: {
  handleSort: HandleSort<SortKey>;
}) {
  // The type argument limits the keys below to SortKey, so a mistyped one fails to compile.
  const sortingOf = useHeaderSorting<SortKey>('volumeChange', 'desc', handleSort);
  return (
    <ListHeader withLiquidGlass>
      <HStack space={0.5} style={{ flexShrink: 1, flexWrap: 'wrap' }}>
        <ListHeaderItem text={t('sortingFutures.name')} {...sortingOf('instrumentName')} />
        <ListHeaderItem text="/" />
        <ListHeaderItem text={t('sortingFutures.price')} {...sortingOf('price')} />
        <ListHeaderItem text="/" />
        <ListHeaderItem text={t('sortingFutures.dailyChange')} {...sortingOf('priceChange')} />
      </HStack>
      <ListHeaderItem text={t('sortingFutures.24hVolume')} {...sortingOf('volumeChange')} />
    </ListHeader>
  );
});
