import { exchangeNow } from '../../api-client/client/exchangeClock';
import type { CurrencyType, ImpliedVolatilityType } from '../enums';
import { getPositionUsableValues } from '../positions/getPositionUsableValues';
import type { AnalyticsPosition, MarketDataByName } from '../records';
import { getPositionValuesForDomain } from './getPositionValuesForDomain';
import { type PnlLines, sumPnlLines } from './PnlLines';

/** How profits are calculated. */
export type PnlSettings = [
  type: CurrencyType,
  volatilityMode: ImpliedVolatilityType,
  /** Time of the "today" line, in milliseconds. */
  evaluationTime: number,
  /** Calculates the profit relative to the current mark price instead of the entry price. */
  isFromMarkPrice: boolean,
  /** Factor for the profits of linear futures. */
  linearMultiplier: number,
];

/**
 * Total profit of all positions at each index price of the domain. Positions without market data are ignored. All
 * instruments are valued at the same index prices.
 */
export function calculatePositionsPnl(
  domain: readonly number[],
  positions: readonly AnalyticsPosition[],
  marketData: MarketDataByName,
  ...[type, volatilityMode, evaluationTime, isFromMarkPrice, linearMultiplier]: PnlSettings
): PnlLines {
  const now = exchangeNow();
  const lines = positions.flatMap((position) => {
    const { instrument, uuid, checked = false } = position;
    const { amount, averagePrice } = getPositionUsableValues(position);
    if (!marketData[instrument] || amount === 0) return [];
    return getPositionValuesForDomain(
      domain,
      { amount, averagePrice, checked, instrument, uuid },
      marketData,
      type,
      volatilityMode,
      evaluationTime,
      isFromMarkPrice,
      now,
      linearMultiplier,
    );
  });
  return sumPnlLines(domain, lines);
}
