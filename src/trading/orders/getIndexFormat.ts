import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';

/**
 * Unit and decimals of an instrument's index price. Inverse instruments have theirs in US dollars, whatever the unit of
 * their own price.
 */
export function getIndexFormat(parts: InstrumentNameParts): { unit: string; decimals: number } {
  const { priceUnit, priceDecimals } = getPriceAndSizeInfo(parts);
  if (parts.isSpot) return { unit: priceUnit, decimals: priceDecimals };
  return parts.isLinear ? { unit: priceUnit, decimals: 4 } : { unit: 'USD', decimals: 2 };
}
