/*
 * Groups the history by broker and shows a card for each group, in the order the grouping gives.
 */
import { useMemo } from 'react';
import type { BrokerHistoryRecord } from '../../api-client/types/brokers';
import { Spacer } from '../../design-system/layout/Spacer';
import { LegendList } from '../../design-system/lists/LegendList';
import { t } from '../../i18n/translate';
import type { LoadStatus } from '../../store/LoadStatus';
import { BrokerHistoryCard } from './BrokerHistoryCard';
import { getGroupedBrokerHistory } from './getGroupedBrokerHistory';

type BrokersHistoryListProps = { status: LoadStatus; history: readonly BrokerHistoryRecord[] };

export function BrokersHistoryList({ status, history }: BrokersHistoryListProps) {
  // Grouping sorts, and warns about each record without a name, so it runs again only for a new
  // `history` array and not at every render.
  const groups = useMemo(() => getGroupedBrokerHistory(history), [history]);
  // Names can serve as keys because the grouping makes one group for each name.
  return (
    <LegendList
      data={groups}
      keyExtractor={({ broker_name }) => broker_name}
      renderItem={({ item }) => <BrokerHistoryCard key={item.broker_name} group={item} />}
      ListHeaderComponent={<Spacer size={1} />}
      status={status}
      emptyListText={t('BrokersScreen.noHistory')}
    />
  );
}
