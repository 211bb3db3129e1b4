import type { BrokerTrade } from '../BrokerTrade';

/** Whether a broker asked for a trade. The user may have made it without one. */
export const isBlockTradeRequest = ({ broker_code }: Pick<BrokerTrade, 'broker_code'>): boolean =>
  broker_code !== undefined && broker_code !== null;
