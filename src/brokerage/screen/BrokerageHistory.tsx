/*
 * Shows the past broker trades of one currency as a list of cards that loads further pages on
 * demand. The chosen currency lives here and goes to both the filter bar and the history hook,
 * whose rows return to the list. Each card gets its broker from the linked brokers passed in, or
 * none if that link has ended.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { LinkedBrokerRecord } from '../../api-client/types/brokers';
import { Spacer } from '../../design-system/layout/Spacer';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { HistoryList } from '../../trading/history/HistoryList';
import { BrokerTradeCard } from '../cards/BrokerTradeCard';
import { BrokerTradesFilterBar } from './BrokerTradesFilterBar';
import { findBroker } from './findBroker';
import { useBrokerageHistory } from './useBrokerageHistory';

export function BrokerageHistory({ linkedBrokers }: { linkedBrokers: LinkedBrokerRecord[] }) {
  const [currency, setCurrency] = useState('ALL');
  // HistoryList expects `rows` and `loadMore`, so these two are put back under those names. While
  // the list is empty, the footer shows no loader, even during loading.
  const { history, fetchBrokerageHistory, ...list } = useBrokerageHistory({ currency });
  return (
    <>
      <BrokerTradesFilterBar currency={currency} onChangeCurrency={setCurrency} />
      <HistoryList
        // Another currency starts at the top of its list
        key={currency}
        history={{ ...list, rows: history, loadMore: fetchBrokerageHistory }}
        keyOf={({ id }) => String(id)}
        renderCard={(trade) => (
          <BrokerTradeCard trade={trade} broker={findBroker(linkedBrokers, trade)} variant="history" />
        )}
        withoutTopInset
        ListFooterComponent={
          list.isLoading && history.length > 0 ? <ZolvantLoader style={styles.loader} /> : <Spacer size={1} />
        }
        testID="broker-trade-history"
      />
    </>
  );
}

const styles = StyleSheet.create({ loader: { alignSelf: 'center' } });
