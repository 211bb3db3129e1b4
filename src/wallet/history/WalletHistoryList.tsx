/*
 * Renders wallet records of one kind as a list with paging and pull-to-refresh. It holds no data
 * itself: the owner passes rows, status and callbacks, and gets the tapped row back.
 */
import { StyleSheet } from 'react-native';
import { LegendList } from '../../design-system/lists/LegendList';
import { PullToRefresh } from '../../design-system/lists/PullToRefresh';
import type { LoadStatus } from '../../store/LoadStatus';
import type { WalletRecord } from '../transactionKinds';
import { WalletTransaction } from '../WalletTransaction';

/**
 * Row is generic so that onPress and keyOf receive the owner's own record type, such as a
 * withdrawal, and not the general WalletRecord. Without isDeposit, rows are presented as something
 * other than deposits, which matters because deposits and withdrawals look alike.
 */
type WalletHistoryListProps<Row> = {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  status: LoadStatus;
  loadMore: () => void;
  refresh: () => Promise<boolean>;
  onPress: (row: Row) => void;
  isDeposit?: boolean;
};

/** A history that loads the next page at the end of the list. */
export function WalletHistoryList<Row extends WalletRecord>({
  rows,
  keyOf,
  status,
  loadMore,
  refresh,
  onPress,
  isDeposit,
}: WalletHistoryListProps<Row>) {
  return (
    <LegendList
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <WalletTransaction
          key={keyOf(item)}
          transaction={item}
          index={index}
          onPress={() => onPress(item)}
          isDeposit={isDeposit}
        />
      )}
      onEndReached={loadMore}
      onEndReachedThreshold={0.1}
      refreshControl={<PullToRefresh isUnderHeader onRefresh={refresh} />}
      status={status}
      contentContainerStyle={styles.rows}
      testID="wallet-history"
    />
  );
}

const styles = StyleSheet.create({ rows: { paddingVertical: 8 } });
