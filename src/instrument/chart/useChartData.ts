import { useMemo } from 'react';
import type { OrderRecord } from '../../api-client/types/orders.ts';
import { useAppSelector } from '../../store/hooks';
import {
  openOrdersForInstrumentSelector,
  triggerOrdersForInstrumentSelector,
} from '../../store/selectors/orderSelectors';
import { positionForInstrumentSelector } from '../../store/selectors/userSelectors';

/** What the chart shows of the user: his position in the instrument, and his orders, the newest first. */
export type ChartData = {
  positionLineData: { averagePrice?: number; position?: number };
  orders: OrderRecord[];
};

export function useChartData(instrumentName: string): ChartData {
  const position = useAppSelector((state) => positionForInstrumentSelector(state, instrumentName));
  const openOrders = useAppSelector((state) => openOrdersForInstrumentSelector(state, instrumentName));
  const triggerOrders = useAppSelector((state) => triggerOrdersForInstrumentSelector(state, instrumentName));
  return useMemo(
    () => ({
      positionLineData: position ? { averagePrice: position.average_price, position: position.size } : {},
      orders: Object.values({ ...openOrders, ...triggerOrders }).sort(
        (a, b) => b.creation_timestamp - a.creation_timestamp,
      ),
    }),
    [position, openOrders, triggerOrders],
  );
}
