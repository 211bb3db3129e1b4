import type { BrokerTradeLeg, BrokerTradeRecord } from '../api-client/types/brokers';

/** A broker's trade as cards and sheets show it. A single future next to other legs counts as their hedge. */
export type BrokerTrade = Omit<BrokerTradeRecord, 'trades'> & { legs: BrokerTradeLeg[]; hedgeLeg?: BrokerTradeLeg };

/** Identifies one side of a trade. Users decide on each side separately, as both can belong to accounts of theirs. */
export const getBlockTradeIdentifier = ({
  nonce,
  timestamp,
  role,
}: Pick<BrokerTradeRecord, 'nonce' | 'timestamp' | 'role'>): string => `${nonce}-${timestamp}-${role}`;
