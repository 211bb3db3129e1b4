import type { BrokerTradeLeg, BrokerTradeRecord } from '../api-client/types/brokers.ts';

/** A broker's trade as cards and sheets show it: a single future beside other legs is their hedge. */
export type BrokerTrade = Omit<BrokerTradeRecord, 'trades'> & { legs: BrokerTradeLeg[]; hedgeLeg?: BrokerTradeLeg };

/** Names one side of a trade, which is what a user decides on: both sides can lie with accounts of his. */
export const getBlockTradeIdentifier = ({
  nonce,
  timestamp,
  role,
}: Pick<BrokerTradeRecord, 'nonce' | 'timestamp' | 'role'>): string => `${nonce}-${timestamp}-${role}`;
