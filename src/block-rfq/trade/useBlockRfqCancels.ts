import { useMemo } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useActions } from '../../session/actions/ActionsContext';
import { useAppDispatch } from '../../store/hooks';
import { initializeUserData } from '../../store/thunks/initializeUserData';
import { MAX_CANCEL_DELAY_MS } from '../../trading/orders/useCancelling';

/** The store applies the exchange's reports once a second; until then, a cancelled order still shows. */
const UNTIL_REPORTED_MS = 1_500;

export const getTriggerCancelKey = (blockRfqId: number): string => `cancelBlockRfqTrigger/${blockRfqId}`;

/** Cancels an RFQ, or the taker's trigger order on it. */
export function useBlockRfqCancels() {
  const client = useZolvantClient();
  const { act } = useActions();
  const dispatch = useAppDispatch();
  return useMemo(() => {
    const shared = {
      longestWaitMs: MAX_CANCEL_DELAY_MS,
      reload: () => dispatch(initializeUserData(false, ['fetchBlockRfqs'])),
    };
    return {
      /** Has no key, so that no other request can block it: cancelling twice does no harm. */
      cancelBlockRfq: (block_rfq_id: number, onSent: () => void) =>
        act({
          ...shared,
          request: (params: { block_rfq_id: number }) => {
            onSent();
            return client.cancelBlockRfq(params);
          },
          params: { block_rfq_id },
        }),
      cancelTrigger: (block_rfq_id: number) =>
        act({
          ...shared,
          key: getTriggerCancelKey(block_rfq_id),
          cooldownMs: UNTIL_REPORTED_MS,
          request: client.cancelBlockRfqTriggerOrder,
          params: { block_rfq_id },
        }),
    };
  }, [act, client, dispatch]);
}
