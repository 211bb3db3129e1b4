import { useMemo } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useActions } from '../../session/actions/ActionsContext';
import { useAppDispatch } from '../../store/hooks';
import { initializeUserData } from '../../store/thunks/initializeUserData';
import { MAX_CANCEL_DELAY_MS } from '../../trading/orders/useCancelling';

/** The store applies what the exchange reports once a second; until then a cancelled order still shows. */
const UNTIL_REPORTED_MS = 1_500;

export const getTriggerCancelKey = (blockRfqId: number): string => `cancelBlockRfqTrigger/${blockRfqId}`;

/** Takes an RFQ back, or the order that waits in it. */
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
      /** Without a key: cancelling twice does no harm, and nothing may hold it back. */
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
