import { useMemo } from 'react';
import type { OrderRecord } from '../../api-client/types/orders';
import { useFilteredOpenOrders } from '../../orders/useFilteredOpenOrders';
import { usePositionsAll } from '../../positions/usePositionsAll';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';

/** The user's position in the instrument and their orders, newest first, as the chart shows them. */
export type ChartData = {
  positionLineData: { averagePrice?: number; position?: number };
  orders: OrderRecord[];
};

export function useChartData(instrumentName: string): ChartData {
  const { positions } = usePositionsAll({ showAllInstruments: false, instrument: instrumentName });
  // A combo's chart has no place for the prices of its legs
  const { average_price: averagePrice, size } = positions.find((one) => one.instrument_name === instrumentName) ?? {};
  const { filter } = useInstrumentFilter();
  const orders = useFilteredOpenOrders(filter, instrumentName);
  return useMemo(
    () => ({
      positionLineData: size ? { averagePrice, position: size } : {},
      orders,
    }),
    [averagePrice, size, orders],
  );
}
