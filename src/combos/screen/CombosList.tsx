import { memo, useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Column } from '../../design-system/layout/Column';
import { Staggered } from '../../design-system/layout/Staggered';
import { LegendList } from '../../design-system/lists/LegendList';
import { usePrefetchTickers } from '../../live/usePrefetchTickers';
import { useAppSelector } from '../../store/hooks';
import { combosStatusSelector } from '../../store/selectors/comboSelectors';
import { ComboDetailsDrawer } from '../details/ComboDetailsDrawer';
import type { CategoryFilter } from './ComboBooksCategorySelect';
import { ComboCard, getComboCardHeight } from './ComboCard';
import { useFilteredComboBookGroups } from './useFilteredComboBookGroups';

const CARDS_IN_VIEW = 4;

type Props = { currencyPair: string; filterValue: string; categoryFilter: CategoryFilter };

export const CombosList = memo(function CombosList(filter: Props) {
  const ids = useFilteredComboBookGroups(filter);
  const status = useAppSelector(combosStatusSelector);
  usePrefetchTickers(ids.slice(0, CARDS_IN_VIEW));
  const [selectedId, setSelectedId] = useState<string>();
  const renderCard = useCallback(
    ({ item: id }: { item: string }) => (
      <Column style={styles.row}>
        {/* The list recycles its rows: a card must not show another combo's figures */}
        <Staggered key={id} size="part" height={getComboCardHeight(id)}>
          <ComboCard comboId={id} onFullViewPress={setSelectedId} />
        </Staggered>
      </Column>
    ),
    [],
  );
  return (
    <>
      <LegendList
        // Another currency or category starts at the top of its list
        key={`${filter.currencyPair} ${filter.categoryFilter}`}
        data={ids}
        keyExtractor={keyOf}
        renderItem={renderCard}
        status={status}
        withoutTopInset
        bottomInset={10}
      />
      <ComboDetailsDrawer selectedComboId={selectedId} onClose={() => setSelectedId(undefined)} />
    </>
  );
});

const keyOf = (id: string) => id;

const styles = StyleSheet.create({ row: { paddingTop: 8 } });
