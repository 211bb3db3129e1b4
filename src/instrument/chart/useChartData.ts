import { useMemo } from 'react';
import type { OrderRecord } from '../../api-client/types/orders.ts';
import { useFilteredOpenOrders } from '../../orders/useFilteredOpenOrders';
import { useAppSelector } from '../../store/hooks';
import { positionForInstrumentSelector } from '../../store/selectors/userSelectors';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';

/** What the chart shows of the user: his position in the instrument, and his orders, the newest first. */
export type ChartData = {
  positionLineData: { averagePrice?: number; position?: number };
  orders: OrderRecord[];
};

export function useChartData(instrumentName: string): ChartData {
  const position = useAppSelector((state) => positionForInstrumentSelector(state, instrumentName));
  const { filter } = useInstrumentFilter();
  const orders = useFilteredOpenOrders(filter, instrumentName);
  return useMemo(
    () => ({
      positionLineData: position ? { averagePrice: position.average_price, position: position.size } : {},
      orders,
    }),
    [position, orders],
  );
}
