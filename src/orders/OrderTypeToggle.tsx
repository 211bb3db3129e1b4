/*
 * Offers the order type filter as a row of pills. It holds no state: the parent passes the value
 * in and gets each choice through onSelect.
 */
import { PillToggle, type PillToggleOption } from '../design-system/toggle/PillToggle';
import type { InstrumentFilter } from '../trading/filters/useInstrumentFilter';

type OrderTypeFilter = InstrumentFilter['orderType'];

interface OrderTypeToggleProps {
  value: OrderTypeFilter;
  onSelect: (value: OrderTypeFilter) => void;
  /** Leaves out "All" */
  hideAll?: boolean;
}

/**
 * The 'all' entry must stay first, since hideAll removes it by position with slice(1).
 */
const OPTIONS: PillToggleOption<OrderTypeFilter>[] = [
  { key: 'all', label: 'All' },
  { key: 'limitAndMarket', label: 'Limit & Market' },
  { key: 'trigger', label: 'Trigger' },
];

/** Filters a list of orders by type. */
export const OrderTypeToggle = ({ value, onSelect, hideAll }: OrderTypeToggleProps) => (
  <PillToggle options={hideAll ? OPTIONS.slice(1) : OPTIONS} value={value} onChange={onSelect} />
);
