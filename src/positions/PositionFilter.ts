/*
 * Limits the shared instrument filter to the criteria for positions.
 */
import type { InstrumentFilter } from '../trading/filters/useInstrumentFilter';

export type PositionFilter = Pick<InstrumentFilter, 'currency' | 'kind' | 'expiry'>;
