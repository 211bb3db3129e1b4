import { Icon } from '../press/Icon';

export type SortOrder = 'asc' | 'desc';

interface SortingArrowsProps {
  order: SortOrder;
  /** Whether the list is sorted by this column */
  isActive?: boolean;
}

export function SortingArrows({ order, isActive }: SortingArrowsProps) {
  const name = isActive ? (order === 'asc' ? 'sortAsc' : 'sortDesc') : 'sort';
  return <Icon name={name} size={16} style={{ marginLeft: 4 }} />;
}
