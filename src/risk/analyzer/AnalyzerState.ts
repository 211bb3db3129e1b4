import type { ChartType, Currency, ImpliedVolatilityType } from '../enums';
import type { AnalyticsPosition, MarketDataByName } from '../records';

export type Span = { start: number; end: number };

/** `x` counts prices for a coin, relative moves for all currencies together and for quote currencies. */
export type ChartViewport = { x: Span; y: Span };

export type AnalyzerSettings = {
  /** The part of the chart that is visible, where somebody has chosen one. */
  graphVisibilityDomain?: ChartViewport;
  pageOperationCurrency: Currency;
  /** Makes the lines of a coin coarse, so that they keep up with a finger. */
  isScrolling: boolean;
  chartType: ChartType;
  ignoreEquity: boolean;
  /** `USD` counts profits in dollars, anything else in coins. */
  graphCalculationCurrency: Currency;
  impliedVolatilityCalculationType: ImpliedVolatilityType;
  /** When today's line is valued, in milliseconds. */
  timestamp: number;
  /** Counts profits from the present mark price on. */
  isOffsetActive: boolean;
};

export type Equities = Readonly<Partial<Record<Currency, { updatedEquity: number }>>>;

/** In US dollars. */
export type IndexPrices = Readonly<Partial<Record<Currency, number>>>;

/** What an analysis is made of. The store that hosts it fills it. */
export type AnalyzerState = {
  settings: AnalyzerSettings;
  positions: readonly AnalyticsPosition[];
  indices: IndexPrices;
  tickers: MarketDataByName;
  equities: Equities;
};
