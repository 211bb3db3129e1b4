/*
 * Derives the data of the risk chart from the analyzer's state. Plain selectors read single parts
 * of the state, and the memoized ones build on each other: first the domains, then the equity
 * offset along them, then the profits with that offset, and last the object for the chart. A
 * memoized result is kept until one of its inputs changes by reference, so the state has to be
 * replaced, not mutated.
 */
import { createSelector } from '@reduxjs/toolkit';
import { Currency, CurrencyType } from '../enums';
import { hasPriceDomain, isShownAsMoves } from '../profit/analysedCurrencies';
import { getAllCcyPnlSum } from '../profit/getAllCcyPnlSum';
import type { AnalyzerSettings, AnalyzerState } from './AnalyzerState';
import { getEquityOffsetArray, getEquityOffsetArrayForAll, getLinearOffset } from './equityOffsets';
import { getDomains } from './getDomains';

/**
 * The profits and the equity offset along prices both take their type from here, so that they are
 * in the same unit when they are combined.
 */
const typeOf = ({ graphCalculationCurrency }: AnalyzerSettings): CurrencyType =>
  graphCalculationCurrency === Currency.USD ? CurrencyType.FIAT : CurrencyType.CRYPTO;

export const selectSettingsChartCalculation = (state: AnalyzerState) => state.settings;
export const selectPositionsChartCalculation = (state: AnalyzerState) => state.positions;
export const selectIndicesChartCalculation = (state: AnalyzerState) => state.indices;
export const selectTickersChartCalculation = (state: AnalyzerState) => state.tickers;
export const selectEquitiesChartCalculation = (state: AnalyzerState) => state.equities;
export const selectGraphVisibilityDomain = (state: AnalyzerState) => state.settings.graphVisibilityDomain;
export const selectPageOperationCurrencyChartCalculation = (state: AnalyzerState) =>
  state.settings.pageOperationCurrency;
/**
 * The scrolling flag doubles as the request for a reduced domain, which has fewer points to
 * calculate.
 */
export const selectIsReducedDomain = (state: AnalyzerState) => state.settings.isScrolling;

/** The points of the chart's lines, by currency. */
export const selectDomains = createSelector(
  [
    selectIndicesChartCalculation,
    selectPageOperationCurrencyChartCalculation,
    selectGraphVisibilityDomain,
    selectIsReducedDomain,
    selectPositionsChartCalculation,
  ],
  getDomains,
);

/** What the equity adds to the chart's lines. */
export const selectGraphEquityOffset = createSelector(
  [selectDomains, selectEquitiesChartCalculation, selectIndicesChartCalculation, selectSettingsChartCalculation],
  (domains, equities, indices, settings) => {
    const { pageOperationCurrency: currency, chartType, ignoreEquity } = settings;
    if (currency === Currency.ALL) {
      return getEquityOffsetArrayForAll(domains, equities, indices, chartType, ignoreEquity);
    }
    // NaN marks a missing equity, which a 0 would pass off as an empty account.
    const equity = equities[currency]?.updatedEquity ?? Number.NaN;
    const domain = domains[currency];
    // Lines over moves need no index price, so this case returns before one is looked up.
    if (isShownAsMoves(currency)) return getLinearOffset(domain, chartType, equity, ignoreEquity);
    const indexPrice = indices[currency] ?? Number.NaN;
    // A domain that isn't in prices holds multiples of the index price: 1.25 at an index price of
    // 20000 stands for 25000.
    const prices = hasPriceDomain(currency) ? domain : domain.map((multiple) => multiple * indexPrice);
    // The setting that ignores the equity isn't passed on in this case. `selectPnl` applies it by
    // replacing the offsets with as many zeros.
    return getEquityOffsetArray(equity, indexPrice, prices, typeOf(settings), chartType);
  },
);

/** Profits of the page's positions, plus the equity offset unless it is ignored. */
export const selectPnl = createSelector(
  [
    selectPositionsChartCalculation,
    selectTickersChartCalculation,
    selectDomains,
    selectGraphEquityOffset,
    selectSettingsChartCalculation,
  ],
  (positions, tickers, domains, equityOffset, settings) =>
    getAllCcyPnlSum(
      domains,
      positions,
      tickers,
      settings.impliedVolatilityCalculationType,
      settings.timestamp,
      typeOf(settings),
      settings.pageOperationCurrency,
      settings.isOffsetActive,
      1,
      settings.ignoreEquity ? equityOffset.map(() => 0) : equityOffset,
    ),
);

/** The data of the page's chart. */
export const selectGraphData = createSelector(
  [selectPnl, selectDomains, selectSettingsChartCalculation, selectGraphVisibilityDomain],
  (pnl, domains, { pageOperationCurrency: currency }, window) => {
    const domain = domains[currency];
    // Moves are shown as changes around 0, so the multiple 1.25 becomes 0.25. The viewport counts
    // as external as long as no visibility domain is set.
    return {
      chartLines: { ...pnl },
      volotilitySmile: [],
      xAxisValues: isShownAsMoves(currency) ? domain.map((multiple) => multiple - 1) : domain,
      isExternalViewPort: !window,
    };
  },
);

/**
 * Derived from the selector, so that removing or renaming a field there causes type errors in code
 * that reads it, such as `getViewPortFromPnl`.
 */
export type GraphData = ReturnType<typeof selectGraphData>;
