import { Kind } from '../../api-client/types/enums';
import type { InstrumentFilterKind } from '../../trading/filters/useInstrumentFilter';

const KINDS: Partial<Record<InstrumentFilterKind, Kind>> = {
  SPOT: Kind.spot,
  FUTURE: Kind.future,
  OPTION: Kind.option,
  COMBO: Kind.combo,
};

/** The exchange's name for a filter's kind; undefined for all kinds. */
export const getKindFromFilter = (kind: InstrumentFilterKind): Kind | undefined => KINDS[kind];
