import { StyleSheet } from 'react-native';
import type { LinkedBrokerRecord } from '../../api-client/types/brokers.ts';
import { VStack } from '../../design-system/layout/VStack';
import { LegendList } from '../../design-system/lists/LegendList';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { t } from '../../i18n/translate';
import { BrokerCard, type BrokerCardProps } from './BrokerCard';

type BrokersListProps = Omit<BrokerCardProps, 'broker'> & {
  isLoading: boolean;
  hasFailed: boolean;
  brokers: LinkedBrokerRecord[];
};

export const BrokersList = ({ isLoading, hasFailed, brokers, ...actions }: BrokersListProps) => (
  <LegendList
    data={brokers}
    keyExtractor={({ broker_code }) => broker_code}
    renderItem={({ item }) => <BrokerCard key={item.broker_code} broker={item} {...actions} />}
    bounces={false}
    topInset={1}
    ListEmptyComponent={isLoading ? <Loading /> : undefined}
    emptyListText={hasFailed ? t('PullToRefresh.error') : undefined}
  />
);

/** Stands where the rows will. */
export const Loading = () => (
  <VStack alignItems="center" style={styles.loading}>
    <ZolvantLoader speed={3} />
  </VStack>
);

const styles = StyleSheet.create({ loading: { paddingTop: 120 } });
