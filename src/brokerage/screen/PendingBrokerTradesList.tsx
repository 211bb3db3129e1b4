/*
 * Lists the broker trades that are still open and lets the user decide on them, by a swipe on a
 * card or in a sheet. The hook supplies the trades in two groups, and the bottom menu chooses
 * which group is shown and in which order. Only pending trades can be opened or rejected; active
 * ones are already approved by the user and are just displayed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { LinkedBrokerRecord } from '../../api-client/types/brokers';
import { BottomMenu } from '../../design-system/header/BottomMenu';
import { Column } from '../../design-system/layout/Column';
import { Spacer } from '../../design-system/layout/Spacer';
import { LegendList } from '../../design-system/lists/LegendList';
import { BrokerTradeApprovalDrawer } from '../approval/BrokerTradeApprovalDrawer';
import { getBlockTradeIdentifier } from '../BrokerTrade';
import { BrokerTradeCard } from '../cards/BrokerTradeCard';
import { usePendingBrokerTrades } from '../pending/usePendingBrokerTrades';
import { findBroker } from './findBroker';
import { PendingBrokerTradeMenuContent, type PendingSorting, type PendingType } from './PendingBrokerTradeMenuContent';

/** The brokers' trades that wait for the user, or for the other side. */
export function PendingBrokerTradesList({ linkedBrokers }: { linkedBrokers: LinkedBrokerRecord[] }) {
  const { pendingBrokerTrades, activeBrokerTrades, confirmTrade, rejectTrade, status } = usePendingBrokerTrades();
  const [type, setType] = useState<PendingType>('pending');
  const [sorting, setSorting] = useState<PendingSorting>('newestFirst');
  // Holds the identifier and not the trade, so the open sheet shows the latest record after each
  // report.
  const [chosenId, setChosenId] = useState<string>();
  const isPending = type === 'pending';

  // With "newestFirst", timestamps 1000 and 2000 compare as -1 * (1000 - 2000) = 1000, which is
  // positive, so 2000 comes first.
  const sign = sorting === 'newestFirst' ? -1 : 1;
  // Sorts a copy, because `sort` works in place and the arrays belong to the hook's memoized
  // result.
  const trades = [...(isPending ? pendingBrokerTrades : activeBrokerTrades)].sort(
    (a, b) => sign * (a.timestamp - b.timestamp),
  );

  // When a trade ends, for whatever reason, its sheet closes for good
  const chosen = pendingBrokerTrades.find((trade) => getBlockTradeIdentifier(trade) === chosenId);
  // Setting state during render makes React render again at once. This can't loop, since the next
  // pass has no `chosenId`. Without the reset, the sheet would reopen by itself if the trade came
  // back.
  if (chosenId && !chosen) setChosenId(undefined);

  // The sheet is keyed by trade, so another trade gets a fresh one. Its `onDismiss` clears the
  // choice only if its own trade is still chosen: a late call from an earlier sheet must not close
  // the next one.
  return (
    <>
      <LegendList
        // Another type or sorting starts at the top of its list
        key={`${type} ${sorting}`}
        data={trades}
        keyExtractor={getBlockTradeIdentifier}
        renderItem={({ item }) => (
          // The list recycles its rows: an open swipe must not move on to another trade
          <Column key={getBlockTradeIdentifier(item)} style={styles.row}>
            <BrokerTradeCard
              trade={item}
              broker={findBroker(linkedBrokers, item)}
              variant="pending"
              onPress={isPending ? (trade) => setChosenId(getBlockTradeIdentifier(trade)) : undefined}
              onReject={isPending ? rejectTrade : undefined}
            />
          </Column>
        )}
        status={status}
        ListHeaderComponent={<Spacer size={1} />}
        bottomInset={8}
        testID="pending-broker-trades"
      />
      <BottomMenu>
        <PendingBrokerTradeMenuContent
          selectedType={type}
          onSelectedTypeChange={setType}
          pendingCount={pendingBrokerTrades.length}
          selectedSorting={sorting}
          onSelectedSortingChange={setSorting}
        />
      </BottomMenu>
      {chosen && (
        <BrokerTradeApprovalDrawer
          key={chosenId}
          isOpen
          trade={chosen}
          onDismiss={() => setChosenId((latest) => (latest === chosenId ? undefined : latest))}
          onConfirm={confirmTrade}
          onReject={rejectTrade}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ row: { paddingBottom: 8 } });
