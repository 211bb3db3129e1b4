import type { BlockRfqHedgeMode, BlockRfqHedgeSpecification } from '../../model/block-rfq/builderRecords';
import type { DraftLeg } from '../../model/block-rfq/draftAmounts';

/** An RFQ that is stored on the device until the user deletes it. */
export type BlockRfqDraft = {
  draftId: string;
  currency: string;
  strategy: string;
  /** Their amounts are ratios, or the strategy's signed coefficients. */
  legs: DraftLeg[];
  totalAmount?: number;
  /** An automatic hedge is stored with the amount 1 and the price 1, since both are computed again. */
  hedge?: BlockRfqHedgeSpecification;
  hedgeMode?: BlockRfqHedgeMode;
  makers: string[];
  isDiscloseIdentity: boolean;
};
