/*
 * Shows the broker requests that are no longer pending, with a currency filter and a search field.
 * Both filter values live here and go to the filter bar and to the hook, which returns the
 * finished list. Changing the currency loads anew, while the search only narrows rows that are
 * already loaded.
 */
import { useState } from 'react';
import type { LinkedBrokerRecord } from '../../api-client/types/brokers';
import { Spacer } from '../../design-system/layout/Spacer';
import { getBlockTradeId } from '../../store/user/blockTrades';
import { HistoryList } from '../../trading/history/HistoryList';
import { BrokerTradeCard } from '../cards/BrokerTradeCard';
import { BrokerTradesFilterBar } from './BrokerTradesFilterBar';
import { findBroker } from './findBroker';
import { useBrokerRecentTrades } from './useBrokerRecentTrades';

export function BrokerageRecentTrades({ linkedBrokers }: { linkedBrokers: LinkedBrokerRecord[] }) {
  const [currencyFilter, setCurrencyFilter] = useState('ALL');
  const [searchQuery, setSearchQuery] = useState('');
  // The hook runs outside the keyed list, so the loaded rows survive when a typed letter remounts
  // the list.
  const trades = useBrokerRecentTrades({ currencyFilter, searchQuery });
  return (
    <>
      <BrokerTradesFilterBar
        currency={currencyFilter}
        onChangeCurrency={setCurrencyFilter}
        searchQuery={searchQuery}
        onChangeSearchQuery={setSearchQuery}
      />
      <HistoryList
        // Another filter starts at the top of its list
        key={`${currencyFilter} ${searchQuery}`}
        history={trades}
        keyOf={getBlockTradeId}
        renderCard={(trade) => (
          <BrokerTradeCard trade={trade} broker={findBroker(linkedBrokers, trade)} variant="recentTrades" />
        )}
        withoutTopInset
        ListFooterComponent={<Spacer size={1} />}
        testID="broker-recent-trades"
      />
    </>
  );
}
