import type { BrokerTrade } from '../BrokerTrade';

/** Whether a broker proposed the trade: users can make block trades without one. */
export const isBlockTradeRequest = ({ broker_code }: Pick<BrokerTrade, 'broker_code'>): boolean =>
  broker_code !== undefined && broker_code !== null;
