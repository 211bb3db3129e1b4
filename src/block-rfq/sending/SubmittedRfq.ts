import type { BlockRfqToSend } from '../../model/block-rfq/builderRecords';
import type { BlockRfqTradeAllocation } from '../../model/block-rfq/tradeAllocations';

/**
 * The RFQ as it was when the user pressed "Submit RFQ". Makers and identities that load later change neither what the
 * sheet shows nor what it sends.
 */
export type SubmittedRfq = Pick<
  BlockRfqToSend,
  'legs' | 'hedge' | 'formattedStrategyName' | 'isDiscloseIdentity' | 'isBasisTrade' | 'feeDiscount'
> & {
  /** Empty for all makers */
  makers: string[];
  /** The user's own identity, if they have one */
  takerName?: string;
  tradeAllocations?: readonly BlockRfqTradeAllocation[];
};
