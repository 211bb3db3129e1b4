/*
 * Shows a card for each broker it is given and hands the callbacks on to the cards.
 */
import type { LinkedBrokerRecord } from '../../api-client/types/brokers';
import { Spacer } from '../../design-system/layout/Spacer';
import { LegendList } from '../../design-system/lists/LegendList';
import type { LoadStatus } from '../../store/LoadStatus';
import { BrokerCard, type BrokerCardProps } from './BrokerCard';

/**
 * Derived from the card's props, so a callback added there is asked for here too and reaches the
 * cards through `actions`.
 */
type BrokersListProps = Omit<BrokerCardProps, 'broker'> & { status: LoadStatus; brokers: LinkedBrokerRecord[] };

export const BrokersList = ({ status, brokers, ...actions }: BrokersListProps) => (
  <LegendList
    data={brokers}
    keyExtractor={({ broker_code }) => broker_code}
    renderItem={({ item }) => <BrokerCard key={item.broker_code} broker={item} {...actions} />}
    bounces={false}
    ListHeaderComponent={<Spacer size={1} />}
    status={status}
  />
);
