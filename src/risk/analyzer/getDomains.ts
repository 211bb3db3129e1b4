import { range as numbersBelow } from 'd3-array';
import { Currency } from '../enums';
import { type DomainsByCurrency, hasPriceDomain } from '../profit/analysedCurrencies';
import type { AnalyticsPosition } from '../records';
import type { ChartViewport, IndexPrices } from './AnalyzerState';
import { getAxisRange, getDomainForCurrency } from './priceDomain';

const STEP = 0.01;
const MIN_DOMAIN_END = 50_000;

/** Multiples of an index price. They end one above the window, which may be in relative moves instead of multiples. */
const getMultiples = (window: ChartViewport | undefined): number[] =>
  window ? numbersBelow(Math.max(STEP, window.x.start), window.x.end + 1, STEP) : numbersBelow(0.5, 1.5, STEP);

/** The points at which the positions of a page are valued, by currency. */
export function getDomains(
  indices: IndexPrices,
  pageCurrency: Currency,
  window: ChartViewport | undefined,
  isReduced: boolean,
  positions: readonly AnalyticsPosition[],
): DomainsByCurrency {
  // The window of a coin is in prices, which would result in millions of multiples
  const multiples = getMultiples(hasPriceDomain(pageCurrency) ? undefined : window);
  const domains = {} as Record<Currency, readonly number[]>;
  for (const currency of Object.values(Currency)) domains[currency] = multiples;
  const indexPriceOf = (currency: Currency) => indices[currency] ?? Number.NaN;

  if (pageCurrency === Currency.ALL) {
    const pricesOf = (currency: Currency) => multiples.map((multiple) => multiple * indexPriceOf(currency));
    return { ...domains, BTC: pricesOf(Currency.BTC), ETH: pricesOf(Currency.ETH) };
  }
  const range = window
    ? { min: Math.max(0.1, window.x.start), max: Math.max(window.x.end, MIN_DOMAIN_END) }
    : getAxisRange(indexPriceOf(pageCurrency), positions);
  const prices = getDomainForCurrency(range, isReduced);
  return { ...domains, BTC: prices, ETH: prices, ALL: [] };
}
