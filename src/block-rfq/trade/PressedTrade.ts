import type { BlockRfqOrder, BlockRfqRecord } from '../../api-client/types/blockRfq';

/** The trade as it was when the taker pressed Buy or Sell. Later quotes don't change it. */
export type PressedTrade = Pick<BlockRfqOrder, 'direction' | 'price' | 'time_in_force'> & {
  blockRfq: BlockRfqRecord;
};
