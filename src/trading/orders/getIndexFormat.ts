import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';

/**
 * Unit and decimals of an instrument's index price. Inverse instruments have theirs in US dollars, whatever the unit of
 * their own price.
 */
export function getIndexFormat(
  parts: InstrumentNameParts,
  indexPrice: number | undefined,
): { unit: string; decimals: number } {
  const { priceUnit, priceDecimals } = getPriceAndSizeInfo(parts);
  if (parts.isSpot) return { unit: priceUnit, decimals: priceDecimals };
  if (!parts.isLinear) return { unit: 'USD', decimals: 2 };
  // Four would leave nothing of a very cheap coin's price
  return { unit: priceUnit, decimals: indexPrice && indexPrice < 0.01 ? Math.max(4, priceDecimals) : 4 };
}
