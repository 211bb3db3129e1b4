/*
 * Adds up the profits of positions across settlement currencies and finds where the total for
 * today breaks even. Positions are split by settlement currency, each group is valued over its own
 * domain, and the resulting lines are added point by point. Currencies without a price domain use
 * multiples of the index price, so instruments with different prices can share one axis. The
 * offsets go in after the sum and before the search for breakeven points.
 */
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { Currency, CurrencyType, ImpliedVolatilityType } from '../enums';
import { sumTwoArrays } from '../lines/lines';
import type { AnalyticsPosition, MarketDataByName } from '../records';
import { type DomainsByCurrency, getSettlementCurrencies, hasPriceDomain, isShownAsMoves } from './analysedCurrencies';
import { calculateBreakevenPointsForALine } from './calculateBreakevenPointsForALine';
import { calculatePositionsPnl, type PnlSettings } from './calculatePositionsPnl';
import { sumPnlLines } from './PnlLines';

/** Like `calculatePositionsPnl`, but the domain has multiples of each position's own index price. */
const calculatePnlOverMultiples: typeof calculatePositionsPnl = (domain, positions, marketData, ...settings) => {
  // Positions are valued one at a time because each needs its own prices. A multiple of 1.1 means
  // 2.75 for an index price of 2.5 and 110 for one of 100.
  const lines = positions.map((position) => {
    // The NaN prices are not used for valuing: `calculatePositionsPnl` skips a position without
    // market data.
    const indexPrice = marketData[position.instrument]?.indexPrice ?? Number.NaN;
    const prices = domain.map((multiple) => multiple * indexPrice);
    return calculatePositionsPnl(prices, [position], marketData, ...settings);
  });
  return sumPnlLines(domain, lines);
};

const pnlOverDomainOf = (currency: Currency) =>
  hasPriceDomain(currency) ? calculatePositionsPnl : calculatePnlOverMultiples;

/**
 * Total profit of the positions that belong to the selected currency, plus `offsets`. Positions are grouped by
 * settlement currency, as each has its own domain.
 */
export function getAllCcyPnlSum(
  domains: DomainsByCurrency,
  positions: readonly AnalyticsPosition[],
  marketData: MarketDataByName,
  volatilityMode: ImpliedVolatilityType,
  evaluationTime: number,
  type: CurrencyType,
  selectedCurrency: Currency,
  isFromMarkPrice: boolean,
  linearMultiplier: number,
  offsets: readonly number[],
) {
  // The order must match `PnlSettings`. The evaluation time and the multiplier are both numbers,
  // so the compiler would not notice if they were swapped.
  const settings: PnlSettings = [type, volatilityMode, evaluationTime, isFromMarkPrice, linearMultiplier];
  const domain = domains[selectedCurrency];
  const groups = getSettlementCurrencies(selectedCurrency).map((currency) => ({
    currency,
    members: positions.filter(
      ({ instrument }) => ZolvantTypes.splitInstrument(instrument)?.settlement_currency === currency,
    ),
  }));
  // Lines carry no prices, so they can only be matched by index. The domains of the groups
  // therefore need as many points as that of the selected currency.
  const lines = groups.flatMap(({ currency, members }) =>
    members.length === 0 ? [] : pnlOverDomainOf(currency)(domains[currency], members, marketData, ...settings),
  );
  const { todayLine, expireLine } = sumPnlLines(domain, lines);

  // The breakeven search gets the values with offsets, so its points belong to the line that is
  // returned.
  const todayValues = sumTwoArrays(todayLine, offsets);
  const breakevenPoints = calculateBreakevenPointsForALine(
    domain,
    groups.flatMap(({ members }) => members),
    marketData,
    ...settings,
    todayValues,
    pnlOverDomainOf(selectedCurrency),
  );
  // Where the axis shows moves, a multiple becomes a change: 1.05 turns into 0.05, a rise of 5%.
  return {
    expireLine: { values: sumTwoArrays(expireLine, offsets) },
    todayLine: { values: todayValues },
    breakevenPoints: isShownAsMoves(selectedCurrency) ? breakevenPoints.map((point) => point - 1) : breakevenPoints,
  };
}
