import { useEffect, useMemo, useState } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { OrderRecord } from '../../api-client/types/orders';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { triggerOrdersSelector } from '../../store/selectors/orderSelectors';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { initializeUserData } from '../../store/thunks/initializeUserData';
import { isTrailingOrder } from '../../store/user/orderRules';
import { ordersObjectToArray } from './ordersObjectToArray';
import { type OrderSelection, useSelectedOrders } from './useSelectedOrders';

type TriggerPrices = Record<string, number>;

/** Trigger orders, with the current trigger prices of trailing ones. */
export function usePreparedTriggerOrders(selection: OrderSelection): OrderRecord[] {
  const client = useZolvantClient();
  const store = useAppStore();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const orders = useSelectedOrders(useAppSelector(triggerOrdersSelector), selection);
  // Keyed by the order's record, as a newer record has a newer price itself
  const [trailed, setTrailed] = useState<ReadonlyMap<OrderRecord, number>>(new Map());

  const currency = selection.currency?.toLowerCase();
  const channel = `user.trailing_orders.trigger_price.${currency && currency !== 'all' ? currency : 'any'}`;
  // Stays subscribed while another screen has the focus: the exchange reports only changes, and the next may be far off
  useEffect(() => {
    if (!isLoggedIn) return;
    const held = ordersObjectToArray(triggerOrdersSelector(store.getState()));
    // Their prices may be outdated: they are from the last time that the orders were loaded or reported
    if (held.some(isTrailingOrder)) void store.dispatch(initializeUserData(false, ['fetchOrders']));
    return client.subscribe<TriggerPrices | null>(channel, ({ data }) =>
      setTrailed((before) => {
        const prices = data ?? {};
        const present = ordersObjectToArray(triggerOrdersSelector(store.getState()));
        return new Map(
          present.flatMap((order) => {
            const price = prices[order.order_id] ?? before.get(order);
            return price === undefined ? [] : [[order, price]];
          }),
        );
      }),
    );
  }, [client, store, isLoggedIn, channel]);

  return useMemo(
    () =>
      orders.map((order) => {
        const trigger_price = trailed.get(order);
        return trigger_price === undefined ? order : { ...order, trigger_price };
      }),
    [orders, trailed],
  );
}
