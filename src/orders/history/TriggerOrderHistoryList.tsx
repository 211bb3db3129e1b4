/*
 * Connects the trigger order history of the filter's currency to the generic list, with one card
 * for each entry.
 */
import type { InstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { HistoryList } from '../../trading/history/HistoryList';
import { TriggerOrderHistoryCard } from './TriggerOrderHistoryCard';
import { keyOfEntry, useTriggerOrderHistoryForCurrency } from './useTriggerOrderHistoryForCurrency';

/**
 * `keyOfEntry` comes from the history's own module, so list keys and card test IDs agree.
 */
export const TriggerOrderHistoryList = ({ filter }: { filter: InstrumentFilter }) => (
  <HistoryList
    history={useTriggerOrderHistoryForCurrency(filter)}
    keyOf={keyOfEntry}
    renderCard={(order) => <TriggerOrderHistoryCard order={order} />}
  />
);
