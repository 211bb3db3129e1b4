/*
 * Keeps the list of shares and converts between their amounts and percentages. An entered value is
 * first written into its share; deriveField then computes the other field across the list, and
 * addRemainderToLargest corrects the rounding if no value is missing. allocateAmount and
 * allocatePercentageAmount take these steps in opposite directions. Changes build new arrays and
 * objects and leave the old state as it was.
 */
import {
  type AllocationIdentity,
  type BlockRfqTradeAllocation,
  isTheSameBlockRfqAllocation,
} from '../../model/block-rfq/tradeAllocations';
import { floatAdd, floatSubs } from '../../model/numbers/decimalArithmetic';
import { convertAmountToPercentage, convertPercentageToAmount } from '../../trading/orders/convertAmount';

type Allocations = readonly BlockRfqTradeAllocation[];
type Field = 'amount' | 'percentageAmount';
/**
 * The state doesn't hold the total, so an action that recomputes shares has to bring it along.
 */
type Total = { totalAmount: number; totalAmountStep?: number };

export type AllocationAction =
  | { type: 'addAllocation'; allocation: BlockRfqTradeAllocation }
  | ({ type: 'updateAllocationAmount'; identity: AllocationIdentity; amount?: number } & Total)
  | ({ type: 'updatePercentageAllocationAmount'; identity: AllocationIdentity; percentageAmount?: number } & Total)
  | { type: 'resetAllocationAmount' }
  | ({ type: 'removeAllocation'; identity: AllocationIdentity; isAllocationAmountInPercentage: boolean } & Total)
  | { type: 'resetAllocations' };

/** Adds the rounding remainder to the largest share, once the shares add up to the whole. */
function addRemainderToLargest(
  allocations: Allocations,
  given: Field,
  whole: number,
  derived: Field,
  total: number,
): Allocations {
  const sumOf = (field: Field) => allocations.reduce((sum, allocation) => floatAdd(sum, allocation[field]), 0);
  // Negative if rounding went up on balance; the largest share is then reduced.
  const rest = floatSubs(total, sumOf(derived));
  // Below the whole, the rest is a part that nobody has been given yet, not a rounding error: 1
  // and 1 of 3 make 66.66 percent, and the other 33.34 must stay unallocated.
  if (allocations.length === 0 || sumOf(given) !== whole || rest === 0) return allocations;
  const largest = Math.max(...allocations.map((allocation) => allocation[given] ?? 0));
  // Among equal shares the first one takes the rest: 1, 1 and 1 of 3 are 33.33 percent each, and
  // the first becomes 33.34.
  const index = allocations.findIndex((allocation) => allocation[given] === largest);
  return allocations.map((allocation, position) =>
    position === index ? { ...allocation, [derived]: floatAdd(allocation[derived], rest) } : allocation,
  );
}

/** Computes one field of each share from the other, up to the first share where that is missing. */
function deriveField(
  allocations: Allocations,
  given: Field,
  derived: Field,
  convert: (value: number) => number,
): { next: Allocations; isWhole: boolean } {
  const end = allocations.findIndex((allocation) => allocation[given] === undefined);
  const next = allocations.map((allocation, index) => {
    // Shares behind the gap keep the derived value they had, while the share at the gap has its
    // own cleared. With 5, nothing and 5 of 10, the third isn't computed until the second gets an
    // amount or is removed.
    if (end >= 0 && index > end) return allocation;
    const value = allocation[given];
    return { ...allocation, [derived]: value === undefined ? undefined : convert(value) };
  });
  return { next, isWhole: end < 0 };
}

export function allocateAmount(allocations: Allocations, { totalAmount }: Total): Allocations {
  const convert = (amount: number) => convertAmountToPercentage({ amount, totalAmount, amountStep: 0.01 });
  const { next, isWhole } = deriveField(allocations, 'amount', 'percentageAmount', convert);
  return isWhole ? addRemainderToLargest(next, 'amount', totalAmount, 'percentageAmount', 100) : next;
}

export function allocatePercentageAmount(
  allocations: Allocations,
  { totalAmount, totalAmountStep = 0 }: Total,
): Allocations {
  const convert = (amount: number) => convertPercentageToAmount({ amount, totalAmount, amountStep: totalAmountStep });
  const { next, isWhole } = deriveField(allocations, 'percentageAmount', 'amount', convert);
  return isWhole ? addRemainderToLargest(next, 'percentageAmount', 100, 'amount', totalAmount) : next;
}

/** Who gets how much of an RFQ. Shares are entered as amounts or in percent, and the other is computed. */
export function blockRfqTradeAllocationReducer(state: Allocations, action: AllocationAction): Allocations {
  const change = (identity: AllocationIdentity, changes: Partial<Record<Field, number>>) =>
    state.map((one) => (isTheSameBlockRfqAllocation(one, identity) ? { ...one, ...changes } : one));
  switch (action.type) {
    case 'addAllocation': {
      const { allocation } = action;
      const isThere = state.some((one) => isTheSameBlockRfqAllocation(one, allocation));
      // A duplicate returns the same state, so an amount already entered survives. A new share
      // starts without one, even if the given allocation carries it.
      return isThere ? state : [...state, { ...allocation, amount: undefined }];
    }
    case 'updateAllocationAmount':
      return allocateAmount(change(action.identity, { amount: action.amount }), action);
    case 'updatePercentageAllocationAmount':
      return allocatePercentageAmount(change(action.identity, { percentageAmount: action.percentageAmount }), action);
    case 'resetAllocationAmount':
      return state.map((one) => ({ ...one, amount: undefined, percentageAmount: undefined }));
    case 'removeAllocation': {
      const rest = state.filter((one) => !isTheSameBlockRfqAllocation(one, action.identity));
      // Removing a share can close the gap that stopped the computation, so the others are derived
      // again. The flag tells which field was entered; starting from the other one would overwrite
      // entered values with rounded ones.
      return action.isAllocationAmountInPercentage
        ? allocatePercentageAmount(rest, action)
        : allocateAmount(rest, action);
    }
    case 'resetAllocations':
      return [];
  }
}
