/*
 * Adds initial margins to the open orders of a selection. Margins arrive through a throttled
 * request that is called when the orders change, at a fixed interval or when the caller asks;
 * `margins` holds the figures, `known` the order version that each belongs to. The request reads
 * its orders from `latest`, so the throttled function need not be rebuilt when they change. Orders
 * show without a margin until theirs has loaded.
 */
import { weakMapMemoize } from '@reduxjs/toolkit';
import { startTransition, useEffect, useMemo, useRef, useState } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { OrderRecord } from '../../api-client/types/orders';
import { throttle } from '../../live/throttle';
import { useInterval } from '../../live/useInterval';
import { logFailure } from '../../live/useLoaded';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { openOrdersSelector } from '../../store/selectors/orderSelectors';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { isSecondaryOrder } from '../../store/user/orderRules';
import { isLegEntry } from './addComboLegsToOrders';
import { type OrderSelection, useSelectedOrders } from './useSelectedOrders';

const MIN_REFRESH_INTERVAL_MS = 5_000;
const MAX_REFRESH_INTERVAL_MS = 120_000;

/**
 * Secondary orders and leg entries are never asked for; the ids of legs are made up on the client.
 */
const hasMargin = (order: OrderRecord) => !isSecondaryOrder(order) && !isLegEntry(order);

// Memoized, so that only changed cards render again
const withMargin = weakMapMemoize((order: OrderRecord, initial_margin: number) => ({ ...order, initial_margin }));

type Options = OrderSelection & {
  /** The ids of orders whose margins each refresh loads again. */
  getVisibleOrdersIds?: () => string[];
};

/** Open orders, each with its initial margin once that has loaded. */
export function usePreparedOpenOrders({ getVisibleOrdersIds, ...selection }: Options) {
  const client = useZolvantClient();
  const store = useAppStore();
  const orders = useSelectedOrders(useAppSelector(openOrdersSelector), selection);
  const [margins, setMargins] = useState<Record<string, number>>({});

  const latest = useRef({ orders, getVisibleOrdersIds });
  /** By order id: the `last_update_timestamp` for which the margin has loaded. */
  const known = useRef(new Map<string, number>());

  const refreshInitialMargins = useMemo(
    () =>
      throttle(async () => {
        const { orders, getVisibleOrdersIds } = latest.current;
        const visible = new Set(getVisibleOrdersIds?.());
        // With timestamp 5 loaded, an order out of view is asked for again at timestamp 6 but not
        // while it stays at 5; a visible one is asked for each time.
        const asked = orders.filter(
          (order) =>
            hasMargin(order) &&
            (visible.has(order.order_id) || known.current.get(order.order_id) !== order.last_update_timestamp),
        );
        // Login is read from the store at run time, as a timed call may come after a logout.
        if (asked.length === 0 || !isLoggedInSelector(store.getState())) return;
        try {
          const answer = await client.getOrderMarginByIds({ ids: asked.map(({ order_id }) => order_id) });
          const received = Object.fromEntries(answer.map(({ order_id, initial_margin }) => [order_id, initial_margin]));
          for (const { order_id, last_update_timestamp } of asked) {
            // Records the version asked for, not the current one, so an order that changed during
            // the request is asked for again. Ids that the answer lacks stay unknown and are
            // retried.
            if (order_id in received) known.current.set(order_id, last_update_timestamp);
          }
          // All cards render again for figures that only their sheets show, so presses go first
          startTransition(() => setMargins((before) => ({ ...before, ...received })));
        } catch (error) {
          logFailure("The orders' initial margins were not loaded", error);
        }
      }, MIN_REFRESH_INTERVAL_MS),
    [client, store],
  );
  useEffect(() => refreshInitialMargins.cancel, [refreshInitialMargins]);
  useInterval(refreshInitialMargins, MAX_REFRESH_INTERVAL_MS);

  // Must stand before the effect that calls `refreshInitialMargins`: effects run in order, and
  // that call could otherwise read the orders of the previous render.
  useEffect(() => {
    latest.current = { orders, getVisibleOrdersIds };
  });
  useEffect(() => {
    // An order that comes back into the selection counts as new
    const listed = new Set(orders.map(({ order_id }) => order_id));
    for (const id of known.current.keys()) if (!listed.has(id)) known.current.delete(id);
    refreshInitialMargins();
  }, [orders, refreshInitialMargins]);

  const preparedOpenOrders = useMemo(
    () =>
      orders.map((order) => {
        // A margin of 0 is a figure too, hence the check for undefined. After an order changes,
        // its old figure stays until the new one arrives.
        const margin = margins[order.order_id];
        return margin === undefined ? order : withMargin(order, margin);
      }),
    [orders, margins],
  );
  return { preparedOpenOrders, refreshInitialMargins };
}
