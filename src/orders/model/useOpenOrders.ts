import { useMemo } from 'react';
import type { InstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { filterOpenOrders } from '../linkedOrders';
import { usePreparedOpenOrders } from './usePreparedOpenOrders';
import { usePreparedTriggerOrders } from './usePreparedTriggerOrders';

type Options = Parameters<typeof usePreparedOpenOrders>[0] & {
  /** Without it, the open orders come before the trigger orders, each the oldest first. */
  orderType?: InstrumentFilter['orderType'];
};

/** The user's open and trigger orders. */
export function useOpenOrders({ orderType, getVisibleOrdersIds, ...selection }: Options) {
  const { preparedOpenOrders, refreshInitialMargins } = usePreparedOpenOrders({ ...selection, getVisibleOrdersIds });
  const triggerOrders = usePreparedTriggerOrders(selection);
  const orders = useMemo(
    () =>
      orderType
        ? filterOpenOrders(preparedOpenOrders, triggerOrders, orderType)
        : [...preparedOpenOrders, ...triggerOrders],
    [preparedOpenOrders, triggerOrders, orderType],
  );
  return { orders, refreshInitialMargins };
}
