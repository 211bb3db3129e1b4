import { useMemo } from 'react';
import type { Direction } from '../../api-client/types/instruments';
import { t } from '../../i18n/translate';
import type { Action, Outcome } from '../../session/actions/Action';
import { useActions } from '../../session/actions/ActionsContext';
import { useAppDispatch } from '../../store/hooks';
import { initializeUserData } from '../../store/thunks/initializeUserData';

/** The key of everything that buys an instrument, or sells it. */
export const getOrderKey = (instrumentName: string, direction: Direction): string =>
  `order/${instrumentName}/${direction}`;

/** The app's actions for orders and positions. When an answer got lost, both are loaded anew before the user is told. */
export function useOrderActions() {
  const actions = useActions();
  const dispatch = useAppDispatch();
  return useMemo(() => {
    const reload = () => dispatch(initializeUserData(false, ['fetchOrders', 'fetchPositions']));
    const act = <Params extends object, Answer>(action: Action<Params, Answer>): Promise<Outcome<Answer>> =>
      actions.act({ reload, unansweredText: t('orders.noAnswer'), ...action });
    return { act, isConnected: actions.isConnected };
  }, [actions, dispatch]);
}
