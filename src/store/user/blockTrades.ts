import { exchangeNow } from '../../api-client/client/exchangeClock';
import type { BrokerTradeLeg, BrokerTradeRecord } from '../../api-client/types/brokers';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';

/** In milliseconds, for a block trade without an expiry of its own. */
export const BLOCK_TRADE_VALIDITY_TIME = 300_000;

/** A broker's trade for display. A single future next to other legs is their hedge. */
export type TransformedBrokerTrade = Omit<BrokerTradeRecord, 'trades' | 'combo_id' | 'expires_at'> & {
  expires_at: number;
  /** For a trade with one leg, the name of its instrument. Empty if the trade as a whole has no name. */
  combo_id: string;
  legs: BrokerTradeLeg[];
  hedgeLeg?: BrokerTradeLeg;
};

export const getBlockTradeId = ({ timestamp, nonce }: Pick<BrokerTradeRecord, 'timestamp' | 'nonce'>): string =>
  `${timestamp}-${nonce}`;

export const setExpiryTimestamp = <Trade extends Pick<BrokerTradeRecord, 'timestamp' | 'expires_at'>>(
  trade: Trade,
): Trade & { expires_at: number } => ({
  ...trade,
  expires_at: trade.expires_at ?? trade.timestamp + BLOCK_TRADE_VALIDITY_TIME,
});

export const isBrokerTrade = (trade: BrokerTradeRecord): boolean => 'broker_code' in trade;

export const isBlockTradePending = (trade: Pick<BrokerTradeRecord, 'state' | 'counterparty_state'>): boolean =>
  trade.state.value === 'initial' || trade.counterparty_state?.value !== 'rejected';

export const isNotExpired = ({ expires_at }: { expires_at: number }): boolean => expires_at > exchangeNow();

/** Replaces the trade with the same id. A new one is added at the top, but only if it is pending. */
export function updateTradeList(trades: readonly BrokerTradeRecord[], trade: BrokerTradeRecord): BrokerTradeRecord[] {
  const id = getBlockTradeId(trade);
  const isHeld = trades.some((other) => getBlockTradeId(other) === id);
  if (isHeld) return trades.map((other) => (getBlockTradeId(other) === id ? trade : other));
  return isBlockTradePending(trade) ? [trade, ...trades] : [...trades];
}

export function getTransformedBrokerTrade(trade: BrokerTradeRecord): TransformedBrokerTrade {
  const { trades, ...rest } = setExpiryTimestamp(trade);
  const futures = trades.filter(({ instrument_name }) => ZolvantTypes.isFutureInstrument(instrument_name));
  const others = trades.filter(({ instrument_name }) => !ZolvantTypes.isFutureInstrument(instrument_name));
  const comboId = 'combo_id' in trade ? trade.combo_id : trades[0]?.combo_id;
  const onlyName = trades.length === 1 ? trades[0]?.instrument_name : undefined;
  const transformed = { ...rest, combo_id: comboId || onlyName || '' };
  const isHedged = futures.length === 1 && others.length > 0;
  return isHedged ? { ...transformed, legs: others, hedgeLeg: futures[0] } : { ...transformed, legs: trades };
}
