import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LegendList } from '../../design-system/lists/LegendList';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { PullToRefresh } from '../../design-system/lists/PullToRefresh';
import { t } from '../../i18n/translate';
import type { usePages } from '../../live/usePages';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';

interface HistoryListProps<Row> {
  history: Omit<ReturnType<typeof usePages<Row, unknown>>, 'add' | 'reset'>;
  keyOf: (row: Row) => string;
  renderCard: (row: Row) => ReactElement;
}

/** Cards of a history, which goes on at the end of the list. After a failure, a pull or the end tries again. */
export function HistoryList<Row>({ history, keyOf, renderCard }: HistoryListProps<Row>) {
  const { rows, hasMore, error, loadMore, refresh } = history;
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const [isAtTop, setIsAtTop] = useState(true);
  const isLoading = isLoggedIn && hasMore && !error;
  return (
    <LegendList
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        <View key={keyOf(item)} style={styles.row}>
          {renderCard(item)}
        </View>
      )}
      onEndReached={loadMore}
      onEndReachedThreshold={0.1}
      onScroll={({ nativeEvent }) => setIsAtTop(nativeEvent.contentOffset.y <= 0)}
      // At the top, new cards come into view; further down, the ones that the user reads stay in their place
      maintainVisibleContentPosition={{ disabled: isAtTop }}
      refreshControl={<PullToRefresh onRefresh={refresh} />}
      ListEmptyComponent={
        isLoading ? <View /> : <NoMatchingResult text={error ? t('PullToRefresh.error') : undefined} />
      }
      testID="history"
    />
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 12, paddingBottom: 8 } });
