/*
 * Draws the sorting sign of a column: a neutral icon while the list is sorted by something else,
 * otherwise an arrow for the direction with a translated label.
 */
import { t } from '../../i18n/translate';
import { Icon } from '../press/Icon';

export type SortOrder = 'asc' | 'desc';

interface SortingArrowsProps {
  order: SortOrder;
  /** Whether the list is sorted by this column */
  isActive?: boolean;
}

export function SortingArrows({ order, isActive }: SortingArrowsProps) {
  const style = { marginLeft: 4 };
  // Returns before `order` is read, so an inactive column announces no direction.
  if (!isActive) return <Icon name="sort" size={16} style={style} />;
  return (
    <Icon
      name={order === 'asc' ? 'sortAsc' : 'sortDesc'}
      size={16}
      role="img"
      aria-label={t(`SortingArrows.${order}`)}
      style={style}
    />
  );
}
