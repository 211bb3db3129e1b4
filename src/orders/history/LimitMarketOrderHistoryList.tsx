/*
 * Connects the order history of the filter's currency to the generic list, with one card for each
 * order.
 */
import type { InstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { HistoryList } from '../../trading/history/HistoryList';
import { OrderHistoryCard } from './OrderHistoryCard';
import { useOrderHistoryForCurrency } from './useOrderHistoryForCurrency';

/**
 * The hook runs inside the props, unconditionally, so the order of hooks stays the same on each
 * render.
 */
export const LimitMarketOrderHistoryList = ({ filter }: { filter: InstrumentFilter }) => (
  <HistoryList
    history={useOrderHistoryForCurrency(filter)}
    keyOf={({ order_id }) => order_id}
    renderCard={(order) => <OrderHistoryCard order={order} />}
  />
);
