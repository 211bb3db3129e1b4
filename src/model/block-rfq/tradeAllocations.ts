import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatDivide, floatModulo, floatMultiply } from '../numbers/decimalArithmetic.ts';

type Share = {
  /** In units of the RFQ's amount. */
  amount?: number;
  /** Percentage of the total, in steps of 0.01. */
  percentageAmount?: number;
};

/** Allocation to one of the user's own accounts. */
export type SubaccountAllocation = Share & { user_id: number; accountName: string; isMainAccount: boolean };

/** Allocation to a client of the user, who is a broker. */
export type ClientAllocation = Share & {
  client_info: { client_id: number; client_link_id: number; name: string };
  clientName: string;
  companyName: string;
  /** The client's account. */
  user_id: number;
  confirmationsRequired: boolean;
};

export type BlockRfqTradeAllocation = SubaccountAllocation | ClientAllocation;

export const isBlockRfqClientAllocation = (allocation: BlockRfqTradeAllocation): allocation is ClientAllocation =>
  'client_info' in allocation;

/** The members that identify an allocation. */
export type AllocationIdentity = Pick<SubaccountAllocation, 'user_id'> | Pick<ClientAllocation, 'client_info'>;

/** Clients are compared by their link, own accounts by `user_id`. A client never equals an own account. */
export function isTheSameBlockRfqAllocation(a: AllocationIdentity, b: AllocationIdentity): boolean {
  if ('client_info' in a && 'client_info' in b) {
    const [one, other] = [a.client_info, b.client_info];
    return one.client_id === other.client_id && one.client_link_id === other.client_link_id;
  }
  return !('client_info' in a) && !('client_info' in b) && a.user_id === b.user_id;
}

/** Whether every allocation has a positive amount. */
export const isBlockRfqTradeAllocation = (allocations: readonly BlockRfqTradeAllocation[]): boolean =>
  allocations.every(({ amount = 0 }) => amount > 0);

type Structure = {
  validLegs: readonly { instrument_name: string; amount: number }[];
  totalAmount: number | undefined;
};

/** The smallest amount that can be allocated, given the minimum amounts of all legs; undefined if none is known. */
export function getBlockRfqAllocationAmountStep({ validLegs, totalAmount }: Structure): number | undefined {
  const steps = validLegs.flatMap(({ instrument_name, amount }) => {
    const least = ZolvantTypes.getInstrumentData(instrument_name)?.min_trade_amount;
    const ratio = totalAmount ? floatDivide(amount, totalAmount) : 0;
    if (!least || !ratio) return [];
    const step = floatDivide(least, ratio);
    return floatModulo(totalAmount, step) === 0 ? step : least;
  });
  return steps.length > 0 ? Math.max(...steps) : undefined;
}

/** Whether the total amount is enough for this number of allocations. */
export function getIsAllocationPossible({
  tradeAllocations,
  ...structure
}: Structure & { tradeAllocations: readonly BlockRfqTradeAllocation[] }): boolean {
  const { totalAmount } = structure;
  if (!totalAmount) return false;
  return floatMultiply(getBlockRfqAllocationAmountStep(structure), tradeAllocations.length) <= totalAmount;
}
