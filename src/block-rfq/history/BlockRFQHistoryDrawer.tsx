import type { BlockRfqRecord } from '../../api-client/types/blockRfq';

type Props = {
  isOpen: boolean;
  blockRfq: BlockRfqRecord;
  onDismiss: () => void;
  /** A trade of the public list */
  isRecentTrade?: boolean;
};

/** A request that is no longer open. */
export const BlockRFQHistoryDrawer = (_props: Props) => null;
