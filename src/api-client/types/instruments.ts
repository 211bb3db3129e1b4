import type { Kind } from './enums.ts';

// Times are milliseconds since the epoch. Prices are in the instrument's `quote_currency`.

export type Direction = 'buy' | 'sell';

export type TickSizeStep = { above_price: number; tick_size: number };

export type InstrumentRecord = {
  instrument_name: string;
  kind: Exclude<Kind, 'combo'>;
  /** First code of the pair. Volatility-index futures have one that ends in "ZIVX". */
  base_currency: string;
  /** "USD" for inverse futures, the coin itself for inverse options. */
  quote_currency: string;
  counter_currency: string;
  settlement_currency: string;
  settlement_period: string;
  /** Such as btc_usd. */
  price_index: string;
  /** Perpetuals carry one too; it means nothing there. */
  expiration_timestamp: number;
  strike?: number;
  option_type?: 'call' | 'put';
  future_type?: 'linear' | 'reversed';
  /** The price step below every entry of `tick_size_steps`. */
  tick_size: number;
  tick_size_steps?: TickSizeStep[];
  /** Smallest amount of an order, and the amount step. */
  min_trade_amount: number;
  /** Absent counts as 1. */
  contract_size?: number;
  block_trade_tick_size?: number;
  /** As `min_trade_amount`, but for linear futures in the quote currency. */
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
  /** Means something only while `best_bid_amount` is above 0. */
  best_bid_price: number;
  /** Means something only while `best_ask_amount` is above 0. */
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
  /** Lowest price at which one can sell. */
  min_price: number;
  /** Highest price at which one can buy. */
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

/** A combo as the exchange lists it; the legs carry signed ratios. */
export type ComboRecord = {
  id: string;
  /** "active", "inactive", "rfq" or "expired"; others may come. */
  state: string;
  state_timestamp: number;
  creation_timestamp: number;
  legs: { instrument_name: string; amount: number }[];
};
