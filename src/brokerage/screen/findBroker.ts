import type { LinkedBrokerRecord } from '../../api-client/types/brokers.ts';
import type { BrokerTrade } from '../BrokerTrade';

/** Who proposed a trade, if he is still one of the user's brokers. */
export const findBroker = (
  linkedBrokers: readonly LinkedBrokerRecord[],
  trade: Pick<BrokerTrade, 'broker_code'>,
): LinkedBrokerRecord | undefined => linkedBrokers.find(({ broker_code }) => broker_code === trade.broker_code);
