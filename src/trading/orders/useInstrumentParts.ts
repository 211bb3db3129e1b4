import { type InstrumentNameParts, ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';

/**
 * What an instrument's name says. It renders its caller again once the instrument has loaded: only then is it known how
 * many decimals its figures have.
 */
export function useInstrumentParts(name: string): InstrumentNameParts | null {
  useInstrumentObj(name);
  return ZolvantTypes.splitInstrument(name);
}
