/*
 * Shows either the pending or the active broker trades as cards, with a menu at the bottom to
 * choose the list and its order. Both lists and the reject action come from one hook, while the
 * choices are kept here and passed to the menu with their setters.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LinkedBrokerRecord } from '../../api-client/types/brokers.ts';
import { BottomMenu } from '../../design-system/header/BottomMenu';
import { LegendList } from '../../design-system/lists/LegendList';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { t } from '../../i18n/translate';
import { getBlockTradeIdentifier } from '../BrokerTrade';
import { BrokerTradeCard } from '../cards/BrokerTradeCard';
import { usePendingBrokerTrades } from '../pending/usePendingBrokerTrades';
import { findBroker } from './findBroker';
import { PendingBrokerTradeMenuContent, type PendingSorting, type PendingType } from './PendingBrokerTradeMenuContent';

/** The brokers' trades that wait for the user, or for the other side. */
export function PendingBrokerTradesList({ linkedBrokers }: { linkedBrokers: LinkedBrokerRecord[] }) {
  const { pendingBrokerTrades, activeBrokerTrades, rejectTrade, isLoaded, error } = usePendingBrokerTrades();
  const [type, setType] = useState<PendingType>('pending');
  const [sorting, setSorting] = useState<PendingSorting>('newestFirst');
  const isPending = type === 'pending';

  // For times 5 and 9, the difference of -4 becomes 4 with the sign -1, which puts the 9 first.
  const sign = sorting === 'newestFirst' ? -1 : 1;
  // Copied first, because `sort` works in place and the arrays belong to the hook.
  const trades = [...(isPending ? pendingBrokerTrades : activeBrokerTrades)].sort(
    (a, b) => sign * (a.timestamp - b.timestamp),
  );

  // Only pending trades get `onReject`, so the cards of the other list can't be swiped. An empty
  // list stays blank until there is something to tell: once loaded it shows the usual text, even
  // if an error is set too, and the error text appears only when nothing was loaded. The menu's
  // count is that of the pending trades, whichever list is shown.
  return (
    <>
      <LegendList
        // Another list begins at its top
        key={`${type} ${sorting}`}
        data={trades}
        keyExtractor={getBlockTradeIdentifier}
        renderItem={({ item }) => (
          // The list uses its rows again for other trades, which an open swipe must not reject
          <View key={getBlockTradeIdentifier(item)} style={styles.row}>
            <BrokerTradeCard
              trade={item}
              broker={findBroker(linkedBrokers, item)}
              variant="pending"
              onReject={isPending ? rejectTrade : undefined}
            />
          </View>
        )}
        ListEmptyComponent={
          isLoaded || error ? <NoMatchingResult text={isLoaded ? undefined : t('PullToRefresh.error')} /> : <View />
        }
        topInset={1}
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
    </>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 12, paddingBottom: 8 } });
