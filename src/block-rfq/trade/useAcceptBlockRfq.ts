import { useCallback } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { t } from '../../i18n/translate';
import { useAppDispatch } from '../../store/hooks';
import { initializeUserData } from '../../store/thunks/initializeUserData';
import { useOrderActions } from '../../trading/orders/useOrderActions';
import type { PressedTrade } from './PressedTrade';

/** An RFQ can only be traded as a whole, so it allows one trade at a time, on either side. */
export const getRfqTradeKey = (blockRfqId: number): string => `tradeBlockRfq/${blockRfqId}`;

/** Sends the taker's trade. `onTrade` shows the RFQ if it is filled, and resolves to whether it is. */
export function useAcceptBlockRfq(onTrade: (blockRfqId: number) => Promise<boolean>) {
  const client = useZolvantClient();
  const { act } = useOrderActions();
  const dispatch = useAppDispatch();
  return useCallback(
    ({ blockRfq: { block_rfq_id, amount, legs, hedge }, ...trade }: PressedTrade) => {
      let isFilled = false;
      return act({
        key: getRfqTradeKey(block_rfq_id),
        request: client.makeBlockRfqOrder,
        params: { block_rfq_id, amount, legs, ...(hedge && { hedge }), ...trade },
        reload: async () => {
          const loaded = dispatch(initializeUserData(false, ['fetchOrders', 'fetchPositions', 'fetchBlockRfqs']));
          isFilled = await onTrade(block_rfq_id);
          await loaded;
        },
        unansweredText: () => (isFilled ? null : t('orders.noAnswer')),
      });
    },
    [act, client, dispatch, onTrade],
  );
}
