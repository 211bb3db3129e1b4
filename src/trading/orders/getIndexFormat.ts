import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes.ts';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps.ts';

/** How the index price of an instrument shows. That of an inverse one is in US dollars, whatever its own price is in. */
export function getIndexFormat(parts: InstrumentNameParts): { unit: string; decimals: number } {
  const { priceUnit, priceDecimals } = getPriceAndSizeInfo(parts);
  if (parts.isSpot) return { unit: priceUnit, decimals: priceDecimals };
  return parts.isLinear ? { unit: priceUnit, decimals: 4 } : { unit: 'USD', decimals: 2 };
}
