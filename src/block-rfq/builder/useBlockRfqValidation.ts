/*
 * Gathers the builder's state, the hedge values and the caller's responders, allocations and
 * minimums, and passes them to getValidationErrors. The errors are computed from the first render
 * on, but held back until the caller turns validation on. After that they follow each edit.
 */
import { useMemo, useState } from 'react';
import type { BlockRfqResponders } from '../../model/block-rfq/areRespondersBlockRfqMakers';
import type { BlockRfqTradeAllocation } from '../../model/block-rfq/tradeAllocations';
import { useBlockRfqBuilderContext } from './BlockRfqBuilderProvider';
import type { BlockRfqAmountRequirement } from './minimums';
import { useBlockRfqHedgeLegValues } from './useBlockRfqHedgeLegValues';
import { type BlockRfqValidationError, getValidationErrors } from './validation';

/**
 * One shared array, so that consumers get the same reference on each render while the errors are
 * held back.
 */
const NO_ERRORS: BlockRfqValidationError[] = [];

/** Validates the RFQ that is being built. The errors are returned only after `setShouldValidate(true)`. */
export function useBlockRfqValidation({
  responders,
  tradeAllocations,
  blockRfqAmountData,
  minHedgeLegAmount,
}: {
  responders: BlockRfqResponders;
  tradeAllocations?: readonly BlockRfqTradeAllocation[];
  blockRfqAmountData: readonly BlockRfqAmountRequirement[];
  minHedgeLegAmount: number | null;
}) {
  const builder = useBlockRfqBuilderContext();
  const { formattedHedgeLeg, isHedgeIncomplete, priceRange } = useBlockRfqHedgeLegValues();
  const [shouldValidate, setShouldValidate] = useState(false);
  const errors = useMemo(
    () =>
      getValidationErrors({
        state: builder,
        validLegs: builder.validLegs,
        responders,
        tradeAllocations,
        blockRfqAmountData,
        minHedgeLegAmount,
        hedge: { formattedHedgeLeg, isHedgeIncomplete, priceRange },
      }),
    [
      builder,
      responders,
      tradeAllocations,
      blockRfqAmountData,
      minHedgeLegAmount,
      formattedHedgeLeg,
      isHedgeIncomplete,
      priceRange,
    ],
  );
  // Validity comes from the real errors, not the held-back ones: a send handler can see that the
  // RFQ is invalid before any message is shown, and then reveal the messages.
  return {
    isBlockRfqValid: errors.length === 0,
    setShouldValidate,
    validationErrors: shouldValidate ? errors : NO_ERRORS,
  };
}
