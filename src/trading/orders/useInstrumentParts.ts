import { type InstrumentNameParts, ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';

/**
 * The parts of an instrument's name. Renders the caller again once the instrument has loaded, since its decimals are
 * known only then.
 */
export function useInstrumentParts(name: string): InstrumentNameParts | null {
  useInstrumentObj(name);
  return ZolvantTypes.splitInstrument(name);
}
