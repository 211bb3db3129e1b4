import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatDivide, floatModulo, floatMultiply } from '../numbers/decimalArithmetic.ts';

type Share = {
  /** In the unit of the RFQ's amount. */
  amount?: number;
  /** Of the total, in steps of 0.01. */
  percentageAmount?: number;
};

/** The share of an account of the user. */
export type SubaccountAllocation = Share & { user_id: number; accountName: string; isMainAccount: boolean };

/** The share of a client, for whom the user trades as a broker. */
export type ClientAllocation = Share & {
  client_info: { client_id: number; client_link_id: number; name: string };
  clientName: string;
  companyName: string;
  /** The client's account. */
  user_id: number;
  confirmationsRequired: boolean;
};

/** Who gets how much of a Block RFQ. */
export type BlockRfqTradeAllocation = SubaccountAllocation | ClientAllocation;

export const isBlockRfqClientAllocation = (allocation: BlockRfqTradeAllocation): allocation is ClientAllocation =>
  'client_info' in allocation;

/** What tells two allocations apart. */
export type AllocationIdentity = Pick<SubaccountAllocation, 'user_id'> | Pick<ClientAllocation, 'client_info'>;

/** A client's link is never the same as an account of the user, whatever its `user_id`. */
export function isTheSameBlockRfqAllocation(a: AllocationIdentity, b: AllocationIdentity): boolean {
  if ('client_info' in a && 'client_info' in b) {
    const [one, other] = [a.client_info, b.client_info];
    return one.client_id === other.client_id && one.client_link_id === other.client_link_id;
  }
  return !('client_info' in a) && !('client_info' in b) && a.user_id === b.user_id;
}

/** Whether each allocation has an amount. Nobody can be given 0 or less: that counts as none. */
export const isBlockRfqTradeAllocation = (allocations: readonly BlockRfqTradeAllocation[]): boolean =>
  allocations.every(({ amount = 0 }) => amount > 0);

type Structure = {
  validLegs: readonly { instrument_name: string; amount: number }[];
  totalAmount: number | undefined;
};

/** The smallest share that can be split from every leg; undefined while no leg tells. */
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

/** Whether the total is enough for so many allocations. */
export function getIsAllocationPossible({
  tradeAllocations,
  ...structure
}: Structure & { tradeAllocations: readonly BlockRfqTradeAllocation[] }): boolean {
  const { totalAmount } = structure;
  if (!totalAmount) return false;
  return floatMultiply(getBlockRfqAllocationAmountStep(structure), tradeAllocations.length) <= totalAmount;
}
