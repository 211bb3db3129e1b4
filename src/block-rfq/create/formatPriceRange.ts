/*
 * Turns a price range into display text, giving both ends the same number of decimals, which is
 * derived from the tick size of the named instrument.
 */
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { countDecimals } from '../../model/numbers/decimalArithmetic';
import { formatSigned } from '../../model/numbers/formatNumber';

/** "49,500.0 - 50,500.0"; "-" while there is none. */
export function formatPriceRange(instrumentName: string, range: { min: number; max: number } | undefined): string {
  if (!range) return '-';
  // Looked up at each call, so the decimals follow the instrument data held at that moment.
  const decimals = countDecimals(InstrumentsMap.getInstrumentData(instrumentName)?.tick_size);
  return `${formatSigned(range.min, decimals)} - ${formatSigned(range.max, decimals)}`;
}
