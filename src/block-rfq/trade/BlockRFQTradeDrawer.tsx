import type { BlockRfqWithQuotes } from '../../store/selectors/blockRfqSelectors';

export type BlockRFQTradeDrawerProps = {
  isOpen: boolean;
  /** The live record */
  blockRfq: BlockRfqWithQuotes;
  /** Of the card that was pressed */
  side: 'bid' | 'ask';
  onDismiss: () => void;
  /** Asks whether to cancel the whole RFQ */
  onCancelRfq: () => void;
  /** Loads the RFQ and shows it if it is filled; answers whether it is. Works on when the drawer is gone. */
  onTrade: (blockRfqId: number) => Promise<boolean>;
};

/** Where a taker trades on the quotes of an open RFQ. */
export const BlockRFQTradeDrawer = (_props: BlockRFQTradeDrawerProps) => null;
