import { useMemo } from 'react';
import type { BrokerHistoryRecord } from '../../api-client/types/brokers.ts';
import { LegendList } from '../../design-system/lists/LegendList';
import { t } from '../../i18n/translate';
import { BrokerHistoryCard } from './BrokerHistoryCard';
import { Loading } from './BrokersList';
import { getGroupedBrokerHistory } from './getGroupedBrokerHistory';

type BrokersHistoryListProps = { isLoading: boolean; hasFailed: boolean; history: readonly BrokerHistoryRecord[] };

export function BrokersHistoryList({ isLoading, hasFailed, history }: BrokersHistoryListProps) {
  const groups = useMemo(() => getGroupedBrokerHistory(history), [history]);
  return (
    <LegendList
      data={groups}
      keyExtractor={({ broker_name }) => broker_name}
      renderItem={({ item }) => <BrokerHistoryCard key={item.broker_name} group={item} />}
      topInset={1}
      ListEmptyComponent={isLoading ? <Loading /> : undefined}
      emptyListText={t(hasFailed ? 'PullToRefresh.error' : 'BrokersScreen.noHistory')}
    />
  );
}
