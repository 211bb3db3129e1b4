import { type ReactElement, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Column } from '../../design-system/layout/Column';
import { LegendList, type LegendListProps } from '../../design-system/lists/LegendList';
import { PullToRefresh } from '../../design-system/lists/PullToRefresh';
import type { usePages } from '../../live/usePages';

type ListProps<Row> = Pick<
  LegendListProps<Row>,
  | 'ListHeaderComponent'
  | 'ListFooterComponent'
  | 'withoutTopInset'
  | 'topInset'
  | 'bottomInset'
  | 'emptyListText'
  | 'onScrollEndDrag'
  | 'testID'
>;

type History<Row> = ReturnType<typeof usePages<Row, unknown>>;

interface HistoryListProps<Row> extends ListProps<Row> {
  /** `refresh` turns on pull to refresh */
  history: Pick<History<Row>, 'rows' | 'status' | 'loadMore'> & Partial<Pick<History<Row>, 'refresh'>>;
  keyOf: (row: Row) => string;
  renderCard: (row: Row, index: number) => ReactElement;
  /** For rows that aren't cards: their style. They may be as wide as the window */
  rowStyle?: StyleProp<ViewStyle>;
}

/** A list of cards that loads its next page at the end. After a failure, pulling down or reaching the end retries. */
export function HistoryList<Row>({
  history: { rows, status, loadMore, refresh },
  keyOf,
  renderCard,
  rowStyle,
  ...props
}: HistoryListProps<Row>) {
  const [isAtTop, setIsAtTop] = useState(true);
  return (
    <LegendList
      testID="history"
      {...props}
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item, index }) =>
        rowStyle === undefined ? (
          <Column key={keyOf(item)} style={styles.row}>
            {renderCard(item, index)}
          </Column>
        ) : (
          <View key={keyOf(item)} style={rowStyle}>
            {renderCard(item, index)}
          </View>
        )
      }
      onEndReached={loadMore}
      onEndReachedThreshold={0.1}
      onScroll={({ nativeEvent }) => setIsAtTop(nativeEvent.contentOffset.y <= 0)}
      // At the top, new cards come into view; further down, the cards that the user is reading stay in place
      maintainVisibleContentPosition={{ disabled: isAtTop }}
      refreshControl={refresh && <PullToRefresh isUnderHeader onRefresh={refresh} />}
      status={status}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingBottom: 8 } });
