import type { BlockRfqAllocationRecord, BlockRfqRequest } from '../../api-client/types/blockRfq.ts';
import type { BlockRfqToSend } from './builderRecords.ts';
import { type BlockRfqTradeAllocation, isBlockRfqClientAllocation } from './tradeAllocations.ts';

/** Converts allocations for the API: clients are identified by their link, own accounts by their id. */
export const toAllocationRecords = (allocations: readonly BlockRfqTradeAllocation[]): BlockRfqAllocationRecord[] =>
  allocations.map((allocation) => {
    const { amount = 0, user_id } = allocation;
    return isBlockRfqClientAllocation(allocation)
      ? { amount, client_info: allocation.client_info }
      : { amount, user_id };
  });

/** Builds the request for an RFQ. An empty list of makers asks all of them. */
export const toBlockRfqRequest = ({
  makers,
  legs,
  hedge,
  isDiscloseIdentity,
  tradeAllocations,
}: Pick<BlockRfqToSend, 'legs' | 'hedge' | 'isDiscloseIdentity'> & {
  makers: string[];
  tradeAllocations?: readonly BlockRfqTradeAllocation[];
}): BlockRfqRequest => ({
  makers,
  legs: legs.map(({ instrument_name, direction, amount }) => ({ instrument_name, direction, amount })),
  ...(hedge && { hedge }),
  disclosed: isDiscloseIdentity,
  ...(tradeAllocations && { trade_allocations: toAllocationRecords(tradeAllocations) }),
});
