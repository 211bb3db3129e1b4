import { useMemo } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { Direction } from '../../api-client/types/instruments';
import { t } from '../../i18n/translate';
import type { Action, Outcome } from '../../session/actions/Action';
import { useActions } from '../../session/actions/ActionsContext';
import { useAppDispatch } from '../../store/hooks';
import { initializeUserData } from '../../store/thunks/initializeUserData';
import { MAX_CANCEL_DELAY_MS } from './useCancelling';

/** The key that all requests to buy an instrument share, and all to sell it: only one of them runs at a time. */
export const getOrderKey = (instrumentName: string, direction: Direction): string =>
  `order/${instrumentName}/${direction}`;

/**
 * Requests that place, change or cancel orders. If an answer got lost, orders and positions are loaded again before the
 * user is told.
 */
export function useOrderActions() {
  const client = useZolvantClient();
  const actions = useActions();
  const dispatch = useAppDispatch();
  return useMemo(() => {
    const reload = () => dispatch(initializeUserData(false, ['fetchOrders', 'fetchPositions']));
    const act = <Params extends object, Answer>(action: Action<Params, Answer>): Promise<Outcome<Answer>> =>
      actions.act({ reload, unansweredText: t('orders.noAnswer'), ...action });
    /** Has no key, since cancelling twice does no harm and no other request may block it. */
    const cancelOrder = (order_id: string, onSent = () => {}) =>
      act({
        request: (params: { order_id: string }) => {
          onSent();
          return client.cancelOrder(params);
        },
        params: { order_id },
        longestWaitMs: MAX_CANCEL_DELAY_MS,
      });
    return { act, cancelOrder, isConnected: actions.isConnected };
  }, [actions, dispatch, client]);
}
