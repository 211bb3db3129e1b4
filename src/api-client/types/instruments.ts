import type { Kind } from './enums.ts';

// Times are milliseconds since the epoch. Prices are in the instrument's `quote_currency`.

export type Direction = 'buy' | 'sell';

export type TickSizeStep = { above_price: number; tick_size: number };

export type InstrumentRecord = {
  instrument_name: string;
  kind: Exclude<Kind, 'combo'>;
  /** First currency of the pair. For volatility-index futures, it ends in "ZIVX". */
  base_currency: string;
  /** "USD" for inverse futures, the coin itself for inverse options. */
  quote_currency: string;
  counter_currency: string;
  settlement_currency: string;
  settlement_period: string;
  /** For example btc_usd. */
  price_index: string;
  /** Meaningless for perpetuals. */
  expiration_timestamp: number;
  strike?: number;
  option_type?: 'call' | 'put';
  future_type?: 'linear' | 'reversed';
  /** The price step below the first price in `tick_size_steps`. */
  tick_size: number;
  tick_size_steps?: TickSizeStep[];
  /** Minimum amount of an order, and the step between amounts. */
  min_trade_amount: number;
  /** 1 if missing. */
  contract_size?: number;
  block_trade_tick_size?: number;
  /** Like `min_trade_amount`, but in the quote currency for linear futures. */
  block_trade_min_trade_amount?: number;
  is_active: boolean;
};

export type CurrencyRecord = {
  currency: string;
  currency_long?: string;
  withdrawal_fee: number;
  fee_precision: number;
  /** `value` multiplies `withdrawal_fee`. */
  withdrawal_priorities?: { name: string; value: number }[];
  in_cross_collateral_pool?: boolean;
};

export type Greeks = { delta: number; gamma: number; vega: number; theta: number; rho: number };

/** The last 24 hours; `volume` in the base currency, `price_change` in percent. */
export type DayStatsRecord = {
  high: number | null;
  low: number | null;
  volume: number;
  volume_usd?: number;
  price_change: number | null;
};

export type TickerRecord = {
  instrument_name: string;
  /** "open" while the instrument trades. */
  state: string;
  mark_price: number;
  last_price?: number;
  index_price: number;
  underlying_price?: number;
  /** Valid only if `best_bid_amount` is above 0. */
  best_bid_price: number;
  /** Valid only if `best_ask_amount` is above 0. */
  best_ask_price: number;
  best_bid_amount: number;
  best_ask_amount: number;
  /** Implied volatilities are in percent. */
  mark_iv?: number;
  bid_iv?: number;
  ask_iv?: number;
  implied_bid?: number;
  implied_ask?: number;
  open_interest?: number;
  /** Lowest price allowed for a sell order. */
  min_price: number;
  /** Highest price allowed for a buy order. */
  max_price: number;
  interest_rate?: number;
  interest_value?: number;
  /** Funding rates are fractions per eight hours. */
  current_funding?: number;
  funding_8h?: number;
  estimated_delivery_price?: number | 'expired';
  stats?: DayStatsRecord;
  greeks?: Partial<Greeks>;
};

/** A combo in the exchange's list. The ratios of its legs are signed. */
export type ComboRecord = {
  id: string;
  /** "active", "inactive", "rfq" or "expired"; others may come. */
  state: string;
  state_timestamp: number;
  creation_timestamp: number;
  legs: { instrument_name: string; amount: number }[];
};
