import { exchangeNow } from '../../api-client/client/exchangeClock.ts';
import type { CurrencyType, ImpliedVolatilityType } from '../enums';
import { getPositionUsableValues } from '../positions/getPositionUsableValues';
import type { AnalyticsPosition, MarketDataByName } from '../records';
import { getPositionValuesForDomain } from './getPositionValuesForDomain';
import { type PnlLines, sumPnlLines } from './PnlLines';

/** How a profit is counted. */
export type PnlSettings = [
  type: CurrencyType,
  volatilityMode: ImpliedVolatilityType,
  /** When today's line is valued, in milliseconds. */
  evaluationTime: number,
  /** Counts the change since now instead of the profit since the position was entered. */
  isFromMarkPrice: boolean,
  /** A factor on linear futures. */
  linearMultiplier: number,
];

/**
 * The profit of all positions together at each price of the domain. What has no market data counts nothing.
 * `domain` holds prices of the index, whatever the instruments.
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
