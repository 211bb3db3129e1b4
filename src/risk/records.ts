import type { PositionType } from './enums';

/**
 * A position, held or supposed. `amount` is negative for a short, and counts US dollars for inverse futures, the base
 * coin for everything else.
 */
export type AnalyticsPosition = {
  instrument: string;
  amount: number;
  averagePrice: number;
  /** Supposed values that stand in for the two above. */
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
  /** As the instrument is quoted: inverse options in the coin. */
  markPrice: number;
  /** The forward price on which an option is priced. */
  underlyingPrice: number;
  /** In percent. */
  volatility: number;
};

/** By instrument name. */
export type MarketDataByName = Readonly<Record<string, AnalyticsMarketData | undefined>>;
