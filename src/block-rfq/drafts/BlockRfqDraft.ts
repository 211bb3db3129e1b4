import type { BlockRfqHedge } from '../../api-client/types/blockRfq';
import type { BlockRfqHedgeMode } from '../../model/block-rfq/builderRecords';
import type { DraftLeg } from '../../model/block-rfq/draftAmounts';

/** The hedge as the create screen hands it on, with what it was chosen by. */
export type BlockRfqHedgeSpecification = BlockRfqHedge & { expiry: string; currencyPair: string };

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
