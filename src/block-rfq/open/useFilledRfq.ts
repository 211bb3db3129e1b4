import { useCallback, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { isTradedRfq } from '../../model/block-rfq/tradedRfq';

/** Looks an RFQ up after a trade, and holds it if it is filled. */
export function useFilledRfq() {
  const client = useZolvantClient();
  const [filledRfq, setFilledRfq] = useState<BlockRfqRecord>();
  const showIfFilled = useCallback(
    async (block_rfq_id: number): Promise<boolean> => {
      try {
        const rfq = (await client.getBlockRfqs({ block_rfq_id }))?.block_rfqs?.[0];
        if (rfq?.block_rfq_id !== block_rfq_id || !isTradedRfq(rfq)) return false;
        setFilledRfq(rfq);
        return true;
      } catch (error) {
        console.info(`A traded RFQ was not loaded: ${describeError(error)}`);
        return false;
      }
    },
    [client],
  );
  const hide = useCallback(() => setFilledRfq(undefined), []);
  return { filledRfq, showIfFilled, hide };
}
