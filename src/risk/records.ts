import type { PositionType } from './enums';

/**
 * A real or hypothetical position. `amount` is negative for a short. It is in US dollars for inverse futures, otherwise
 * in the base currency.
 */
export type AnalyticsPosition = {
  instrument: string;
  amount: number;
  averagePrice: number;
  /** Hypothetical values that replace the two above. */
  updatedAmount?: number | null;
  updatedAveragePrice?: number | null;
  positionType: PositionType;
  /** In milliseconds; `PERPETUAL_EXPIRY` for a perpetual. */
  expiryTimestamp: number;
  uuid: string;
  checked?: boolean;
  isReal: boolean;
  currency: string;
};

export type AnalyticsMarketData = {
  instrument: string;
  indexPrice: number;
  /** In the unit that the instrument is quoted in, which is the coin for inverse options. */
  markPrice: number;
  /** The forward price that options are priced with. */
  underlyingPrice: number;
  /** In percent. */
  volatility: number;
};

/** By instrument name. */
export type MarketDataByName = Readonly<Record<string, AnalyticsMarketData | undefined>>;
