import type { BlockRfqOrder, BlockRfqRecord } from '../../api-client/types/blockRfq';

/** What the taker pressed Buy or Sell for. From then on nothing changes it. */
export type PressedTrade = Pick<BlockRfqOrder, 'direction' | 'price' | 'time_in_force'> & {
  blockRfq: BlockRfqRecord;
};
