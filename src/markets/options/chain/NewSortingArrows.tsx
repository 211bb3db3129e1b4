import { Icon } from '../../../design-system/press/Icon';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import type { SortingOrder } from '../types';

const active = theme.color.primary[200];
const inactive = theme.color.lightGray[200];

/** Shows the sort order of the strikes. The icon that it draws has the same name. */
export function NewSortingArrows({ order }: { order: SortingOrder }) {
  const isDescending = order === 'desc';
  return (
    <Icon
      name="newSortingArrows"
      size={16}
      role="img"
      aria-label={t(`SortingArrows.${order}`)}
      colorTop={isDescending ? active : inactive}
      colorBottom={isDescending ? inactive : active}
    />
  );
}
