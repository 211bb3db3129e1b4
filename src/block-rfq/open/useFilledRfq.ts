/*
 * Fetches one RFQ by its id and keeps it in owned state if it turns out to be traded. The returned
 * boolean tells the caller whether it is now being shown.
 */
import { useCallback } from 'react';
import { describeError } from '../../api-client/connection/apiErrors';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { useOwnedState } from '../../live/useOwnedState';
import { isTradedRfq } from '../../model/block-rfq/tradedRfq';

const NOTHING: { filledRfq?: BlockRfqRecord } = {};

/** Loads an RFQ after a trade, and keeps it to be shown if it is filled, until the user changes. */
export function useFilledRfq() {
  const [{ filledRfq }, { client, set }] = useOwnedState(NOTHING, [], true);
  const showIfFilled = useCallback(
    async (block_rfq_id: number): Promise<boolean> => {
      try {
        const rfq = (await client.getBlockRfqs({ block_rfq_id })).block_rfqs[0];
        // An empty answer leaves `rfq` undefined, which fails the id comparison and so counts as
        // not filled.
        if (rfq?.block_rfq_id !== block_rfq_id || !isTradedRfq(rfq)) return false;
        set({ filledRfq: rfq });
        return true;
      } catch (error) {
        // The promise resolves to false instead of rejecting, so callers need no error handling.
        console.info(`A traded RFQ was not loaded: ${describeError(error)}`);
        return false;
      }
    },
    [client, set],
  );
  const hide = useCallback(() => set({ filledRfq: undefined }), [set]);
  return { filledRfq, showIfFilled, hide };
}
