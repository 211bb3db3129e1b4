import type { ChartType, Currency, ImpliedVolatilityType } from '../enums';
import type { AnalyticsPosition, MarketDataByName } from '../records';

export type Span = { start: number; end: number };

/** `x` is in prices for a single coin, otherwise in relative price moves. */
export type ChartViewport = { x: Span; y: Span };

export type AnalyzerSettings = {
  /** The visible part of the chart, if the user has chosen one. */
  graphVisibilityDomain?: ChartViewport;
  pageOperationCurrency: Currency;
  /** Calculates fewer points for a coin while the user scrolls. */
  isScrolling: boolean;
  chartType: ChartType;
  ignoreEquity: boolean;
  /** `USD` shows profits in dollars, anything else in coins. */
  graphCalculationCurrency: Currency;
  impliedVolatilityCalculationType: ImpliedVolatilityType;
  /** Evaluation time of the "today" line, in milliseconds. */
  timestamp: number;
  /** Shows profits relative to the current mark price instead of the entry price. */
  isOffsetActive: boolean;
};

export type Equities = Readonly<Partial<Record<Currency, { updatedEquity: number }>>>;

/** In US dollars. */
export type IndexPrices = Readonly<Partial<Record<Currency, number>>>;

/** Input of the analysis, to be filled by the store that contains it. */
export type AnalyzerState = {
  settings: AnalyzerSettings;
  positions: readonly AnalyticsPosition[];
  indices: IndexPrices;
  tickers: MarketDataByName;
  equities: Equities;
};
