import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LegendList } from '../../design-system/lists/LegendList';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLastTrades } from '../useLastTrades';
import { RecentTradesHeader } from './RecentTradesHeader';
import { RecentTradesItem } from './RecentTradesItem';

const TRADES_PER_PAGE = 30;

type RecentTradesProps = {
  instrumentName: string;
  /** Whether the tab with the trades is selected */
  isListDisplayed: boolean;
};

/** The market's latest trades. Older ones load at the end of the list. */
export function RecentTrades({ instrumentName, isListDisplayed }: RecentTradesProps) {
  const { trades, isLoading, status, loadTrades, refresh } = useLastTrades({
    count: TRADES_PER_PAGE,
    instrumentName,
  });
  const isShown = useIsFocused() && isListDisplayed;
  const isEmpty = trades.length === 0;

  // Loads trades that were made while another screen had the focus
  useIsomorphicEffect(() => void refresh(), [refresh]);

  // An empty list never reports that its end was reached: after a failure, it loads when it shows again
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (isEmpty) void loadTrades();
  }, [isEmpty, isShown, loadTrades]);

  if (!isShown) {
    return (
      <View style={styles.waiting}>
        <ZolvantLoader />
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <RecentTradesHeader />
      <LegendList
        data={trades}
        keyExtractor={({ trade_id }) => trade_id}
        renderItem={({ item, index }) => <RecentTradesItem item={item} index={index} />}
        onEndReached={loadTrades}
        // Rows that the user is reading stay in place when new trades arrive above
        maintainVisibleContentPosition={{ disabled: false }}
        withoutTopInset
        withoutBottomInset
        status={status}
        ListFooterComponent={
          isLoading && !isEmpty ? (
            <View style={styles.loading}>
              <ZolvantLoader style={styles.loader} />
            </View>
          ) : undefined
        }
        contentContainerStyle={styles.list}
        testID="recent-trades"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 12 },
  list: { paddingBottom: 180 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  loading: { alignItems: 'center', paddingVertical: 8 },
  loader: { width: 24, height: 24 },
});
