import { useEffect, useRef } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { OrderRecord, UserChangesRecord } from '../api-client/types/orders';
import { useSetting } from '../config/useSetting';
import { useIsUserLive } from '../session/useIsUserLive';
import { USER_CHANGES } from '../session/useUserData';
import { useAppSelector } from '../store/hooks';
import { currencySymbolsSelector } from '../store/selectors/inventorySelectors';
import { usernameSelector } from '../store/selectors/userSelectors';
import { useToast } from '../store/toasts/useToast';
import { getOrderEvent } from './toasts/getOrderEvent';
import { getOrderToast, getTradeToast } from './toasts/tradingToasts';

const ENDED = /^(cancelled|triggered|filled)\b/;

/** Shows a toast for each order that the user places, edits or cancels anywhere, and for each trade. */
export function useTradingNotifications(): void {
  const client = useZolvantClient();
  const { showToast } = useToast();
  const isLive = useIsUserLive();
  const username = useAppSelector(usernameSelector);
  const currencies = useAppSelector(currencySymbolsSelector);
  const [hasOrderToasts] = useSetting('orderNotificationsEnabled');
  const [hasTradeToasts] = useSetting('tradeNotificationsEnabled');
  /** By id, as last reported. Orders that have ended stay as undefined, so that a late answer can't bring them back. */
  const knownOrders = useRef(new Map<string, OrderRecord | undefined>());

  useEffect(() => {
    const known = new Map<string, OrderRecord | undefined>();
    knownOrders.current = known;
    if (!username) return;
    Promise.all(currencies.map((currency) => client.getOpenOrdersByCurrency({ currency })))
      .then((answers) => {
        for (const order of answers.flatMap((orders) => orders ?? [])) {
          // Reports that arrived meanwhile are newer
          if (!known.has(order.order_id)) known.set(order.order_id, order);
        }
      })
      // The client reports the failure. Until the next load, only reported orders are known.
      .catch(() => {});
  }, [client, username, currencies]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing of one user is shown to another
  useEffect(() => {
    if (!isLive) return;
    const announce = ({ data }: { data: Partial<UserChangesRecord> | null }) => {
      const orders = data?.orders ?? [];
      const trades = data?.trades ?? [];
      const known = knownOrders.current;
      if (hasOrderToasts) {
        for (const order of orders) {
          const event = getOrderEvent(order, known.get(order.order_id));
          if (event) showToast(getOrderToast(order, event));
        }
      }
      for (const order of orders) known.set(order.order_id, ENDED.test(order.order_state) ? undefined : order);
      if (hasTradeToasts) for (const trade of trades) showToast(getTradeToast(trade));
    };
    return client.subscribe(USER_CHANGES, announce, { suppressFirstCache: true });
  }, [client, username, isLive, hasOrderToasts, hasTradeToasts, showToast]);
}
