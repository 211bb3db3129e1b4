import { useCallback } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { BrokerTradeRecord } from '../../api-client/types/brokers';
import { t } from '../../i18n/translate';
import type { Outcome } from '../../session/actions/Action';
import { useAppDispatch } from '../../store/hooks';
import { initializeUserData } from '../../store/thunks/initializeUserData';
import { useOrderActions } from '../../trading/orders/useOrderActions';
import { getBlockTradeIdentifier } from '../BrokerTrade';

export type DecidedTrade = Pick<BrokerTradeRecord, 'role' | 'timestamp' | 'nonce'>;
export type Decision = 'approved' | 'rejected';

/** Shared by sheet and list, so that a trade is decided only once. */
export const getDecisionKey = (trade: DecidedTrade): string => `brokerTrade/${getBlockTradeIdentifier(trade)}`;

/** Sends the user's decision on a trade. If the answer is lost, the pending trades reload and go to `onLoad`. */
export function useBrokerTradeDecision(onLoad: (trades: BrokerTradeRecord[]) => void) {
  const client = useZolvantClient();
  const { act } = useOrderActions();
  const dispatch = useAppDispatch();
  return useCallback(
    (trade: DecidedTrade, decision: Decision): Promise<Outcome<unknown>> => {
      const { role, timestamp, nonce } = trade;
      let isCarriedOut = false;
      return act({
        key: getDecisionKey(trade),
        request: decision === 'approved' ? client.approvePendingBlockTrade : client.rejectPendingBlockTrade,
        params: { role, timestamp, nonce },
        reload: async () => {
          const loaded = dispatch(initializeUserData(false, ['fetchOrders', 'fetchPositions']));
          const trades = await client.getPendingBlockTrades();
          const own = trades.find((other) => getBlockTradeIdentifier(other) === getBlockTradeIdentifier(trade));
          // A trade that is gone may have been executed, or may have expired before the approval arrived
          isCarriedOut = own ? own.state.value === decision : decision === 'rejected';
          onLoad(trades);
          await loaded;
        },
        unansweredText: () => (isCarriedOut ? null : t('orders.noAnswer')),
      });
    },
    [act, client, dispatch, onLoad],
  );
}
