import { ChartType, Currency, CurrencyType } from '../enums';
import type { DomainsByCurrency } from '../profit/analysedCurrencies';
import type { Equities, IndexPrices } from './AnalyzerState';

const DOLLARS: readonly string[] = [Currency.USD, Currency.USDC, Currency.USDT];

/** What the equity adds to the profit at a point of the chart: its value there, or the change of its value. */
function getOffset(chartType: ChartType, worthThere: number, worthNow: number): number {
  if (chartType === ChartType.Pnl) return 0;
  return chartType === ChartType.Equity ? worthThere : worthThere - worthNow;
}

/** Offsets for equity in a coin, at each price of the coin. */
export const getEquityOffsetArray = (
  equity: number,
  indexPrice: number,
  prices: readonly number[],
  type: CurrencyType,
  chartType: ChartType,
): number[] =>
  prices.map((price) =>
    type === CurrencyType.FIAT
      ? getOffset(chartType, equity * price, equity * indexPrice)
      : getOffset(chartType, equity, equity),
  );

/** Offsets for equity in a quote currency, whose value is constant. */
export const getLinearOffset = (
  domain: readonly number[],
  chartType: ChartType,
  equity: number,
  isIgnored: boolean,
): number[] => domain.map(() => (isIgnored ? 0 : getOffset(chartType, equity, equity)));

/** Offsets for all equities in US dollars, at multiples of the index prices. */
export function getEquityOffsetArrayForAll(
  domains: DomainsByCurrency,
  equities: Equities,
  indices: IndexPrices,
  chartType: ChartType,
  isIgnored: boolean,
): number[] {
  const held = Object.values(Currency).flatMap((currency) => {
    const equity = currency === Currency.ALL ? 0 : equities[currency]?.updatedEquity;
    if (!equity) return [];
    const isDollar = DOLLARS.includes(currency);
    return { isDollar, worth: equity * (indices[currency] ?? (isDollar ? 1 : Number.NaN)) };
  });
  return domains.ALL.map((multiple) =>
    isIgnored
      ? 0
      : held.reduce(
          (sum, { isDollar, worth }) => sum + getOffset(chartType, isDollar ? worth : worth * multiple, worth),
          0,
        ),
  );
}
