import type { LinkedBrokerRecord } from '../../api-client/types/brokers';
import type { BrokerTrade } from '../BrokerTrade';

/** The broker who proposed a trade, if they are still linked to the user. */
export const findBroker = (
  linkedBrokers: readonly LinkedBrokerRecord[],
  trade: Pick<BrokerTrade, 'broker_code'>,
): LinkedBrokerRecord | undefined => linkedBrokers.find(({ broker_code }) => broker_code === trade.broker_code);
