import type { PositionRecord } from '../../api-client/types/orders';

/** What closing needs to know of a position. */
export type ClosablePosition = Pick<PositionRecord, 'instrument_name' | 'direction' | 'mark_price'> & {
  /** In the instrument's own unit, negative for a short position */
  amount: number;
};
