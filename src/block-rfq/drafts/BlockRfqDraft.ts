import type { BlockRfqHedgeMode, BlockRfqHedgeSpecification } from '../../model/block-rfq/builderRecords';
import type { DraftLeg } from '../../model/block-rfq/draftAmounts';

/** An RFQ that is kept on the device until it is sent or deleted. */
export type BlockRfqDraft = {
  draftId: string;
  currency: string;
  strategy: string;
  /** Their amounts are ratios, or the strategy's signed coefficients. */
  legs: DraftLeg[];
  totalAmount?: number;
  /** An automatic one has the amount 1 and the price 1: it is computed again. */
  hedge?: BlockRfqHedgeSpecification;
  hedgeMode?: BlockRfqHedgeMode;
  makers: string[];
  isDiscloseIdentity: boolean;
};
