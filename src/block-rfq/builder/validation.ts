/*
 * Decides which errors keep an RFQ from being sent. It is plain code without React: the caller
 * passes a snapshot of state, legs, responders, minimums and hedge, and gets a list of error
 * codes. The checks are independent, so several can fail at once, but the trade allocations add
 * one error at most. Amounts are judged in two ways: by the entered total in ratio mode, by the
 * legs otherwise.
 */
import type { BlockRfqHedge } from '../../api-client/types/blockRfq';
import {
  areRespondersBlockRfqMakers,
  type BlockRfqResponders,
} from '../../model/block-rfq/areRespondersBlockRfqMakers';
import type { BlockRfqValidLeg } from '../../model/block-rfq/builderRecords';
import { isHedgePriceInRange } from '../../model/block-rfq/hedgeValues';
import { getTotalAmount } from '../../model/block-rfq/legAmounts';
import {
  type BlockRfqTradeAllocation,
  getIsAllocationPossible,
  isBlockRfqTradeAllocation,
} from '../../model/block-rfq/tradeAllocations';
import { floatAdd } from '../../model/numbers/decimalArithmetic';
import { type BuilderState, isInRatioMode } from './BuilderState';
import type { BlockRfqAmountRequirement } from './minimums';

/** How many makers a taker has to ask while staying anonymous */
export const MIN_ANONYMOUS_MAKERS = 5;

export type BlockRfqValidationError =
  | 'missing_data'
  | 'different_currencies'
  | 'missing_makers'
  | 'not_enough_makers'
  | 'missing_price'
  | 'missing_buyer'
  | 'missing_seller'
  | 'not_unique_legs'
  | 'missing_amounts'
  | 'missing_total_amount'
  | 'incorrect_min_amount'
  | 'missing_hedge_values'
  | 'incorrect_hedge_price'
  | 'missing_allocation'
  | 'allocation_is_not_possible'
  | 'allocation_amount_exceeds_total_amount'
  | 'allocation_amount_less_than_total_amount'
  | 'missing_allocation_amount';

type Rfq = {
  state: BuilderState;
  validLegs: readonly BlockRfqValidLeg[];
  responders: BlockRfqResponders;
  /**
   * Undefined skips the allocation checks; an empty list means that an allocation is wanted but
   * has no entries yet, which is an error.
   */
  tradeAllocations?: readonly BlockRfqTradeAllocation[];
  blockRfqAmountData: readonly BlockRfqAmountRequirement[];
  /**
   * With null, a hedge can't make up for legs below their minimum.
   */
  minHedgeLegAmount: number | null;
  hedge: {
    formattedHedgeLeg?: BlockRfqHedge;
    isHedgeIncomplete: boolean;
    priceRange?: { min: number; max: number };
  };
};

/**
 * In ratio mode the entered total is compared with the first requirement, and an empty total
 * passes, since missing_total_amount reports it. Otherwise reaching one requirement is enough:
 * with minimums of 25 and 100 and current amounts of 30 and 40, the first is met, so the legs
 * aren't too small. An empty list of requirements counts as below the minimum there, because
 * `every` is true for it.
 */
function areLegsTooSmall({ state, blockRfqAmountData, minHedgeLegAmount, hedge }: Rfq): boolean {
  const { totalAmount } = state;
  const areBelowMinimum = isInRatioMode(state)
    ? !!totalAmount && (blockRfqAmountData[0]?.minBlockTradeAmount ?? 0) > totalAmount
    : blockRfqAmountData.every(
        ({ minBlockTradeAmount, currentTotalAmount = 0 }) => minBlockTradeAmount > currentTotalAmount,
      );
  const hedgeAmount = hedge.formattedHedgeLeg?.amount;
  // A hedge of exactly the minimum is enough.
  const hasSufficientHedge = !!minHedgeLegAmount && !!hedgeAmount && hedgeAmount >= minHedgeLegAmount;
  return areBelowMinimum && !hasSufficientHedge;
}

/**
 * Returns the first problem found, and the order matters: isBlockRfqTradeAllocation has to pass
 * before the amounts are summed, as an entry may still lack one.
 */
function findAllocationError({ state, validLegs, tradeAllocations }: Rfq): BlockRfqValidationError | undefined {
  if (!tradeAllocations) return undefined;
  if (tradeAllocations.length === 0) return 'missing_allocation';
  const totalAmount = (isInRatioMode(state) ? state.totalAmount : getTotalAmount(validLegs)) ?? 0;
  if (!getIsAllocationPossible({ validLegs, totalAmount, tradeAllocations })) return 'allocation_is_not_possible';
  if (!isBlockRfqTradeAllocation(tradeAllocations)) return 'missing_allocation_amount';
  // The sum is compared for equality below, so it is added in decimal arithmetic: with plain
  // numbers 0.1 + 0.2 is 0.30000000000000004, which would exceed a total of 0.3.
  const sum = tradeAllocations.reduce((total, { amount }) => floatAdd(total, amount), 0);
  if (sum === totalAmount) return undefined;
  return sum > totalAmount ? 'allocation_amount_exceeds_total_amount' : 'allocation_amount_less_than_total_amount';
}

/** Everything that keeps the RFQ from being sent, in a fixed order. */
export function getValidationErrors(rfq: Rfq): BlockRfqValidationError[] {
  const { state, validLegs, responders, hedge } = rfq;
  const { legs } = state;
  // One of these two is always undefined, which switches off the checks meant for the other kind
  // of responders.
  const makers = areRespondersBlockRfqMakers(responders) ? responders : undefined;
  const sides = areRespondersBlockRfqMakers(responders) ? undefined : responders;
  // Two legs on the same instrument share a name: three valid legs with two distinct names give 2
  // < 3, hence not_unique_legs.
  const names = new Set(validLegs.map(({ instrument_name }) => instrument_name));
  const hedgePrice = hedge.formattedHedgeLeg?.price;
  const allocationError = findAllocationError(rfq);

  // Related errors may appear together: an anonymous RFQ with an empty list of makers yields both
  // missing_makers and not_enough_makers. A price or an amount of 0 counts as missing.
  const checks: [BlockRfqValidationError, boolean][] = [
    ['missing_data', legs.length > validLegs.length],
    ['different_currencies', legs.some(({ currency }) => currency !== legs[0]?.currency)],
    ['missing_makers', makers?.length === 0],
    ['not_enough_makers', !!makers && !state.isDiscloseIdentity && makers.length < MIN_ANONYMOUS_MAKERS],
    ['missing_price', !!sides && legs.some(({ price }) => !price)],
    ['missing_buyer', !!sides && !sides.maker],
    ['missing_seller', !!sides && !sides.taker],
    ['not_unique_legs', names.size < validLegs.length],
    ['missing_amounts', legs.some(({ amount }) => !amount)],
    ['missing_total_amount', isInRatioMode(state) && !state.totalAmount],
    ['incorrect_min_amount', areLegsTooSmall(rfq)],
    ['missing_hedge_values', hedge.isHedgeIncomplete],
    ['incorrect_hedge_price', !!hedgePrice && !isHedgePriceInRange(hedgePrice, hedge.priceRange)],
  ];
  // Keeps the order of the checks, with the allocation error last.
  const errors = checks.flatMap(([error, hasFailed]) => (hasFailed ? error : []));
  return allocationError ? [...errors, allocationError] : errors;
}
