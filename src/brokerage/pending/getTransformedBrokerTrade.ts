import type { BrokerTradeRecord } from '../../api-client/types/brokers';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { BrokerTrade } from '../BrokerTrade';

/** Separates the hedge from the legs. Unlike in the histories, all other fields stay as the exchange sent them. */
export function getTransformedBrokerTrade({ trades, ...trade }: BrokerTradeRecord): BrokerTrade {
  const futures = trades.filter(({ instrument_name }) => ZolvantTypes.isFutureInstrument(instrument_name));
  const isHedged = futures.length === 1 && trades.length > 1;
  if (!isHedged) return { ...trade, legs: trades };
  return { ...trade, legs: trades.filter((leg) => !futures.includes(leg)), hedgeLeg: futures[0] };
}
