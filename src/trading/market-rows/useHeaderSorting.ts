import { useEffect, useState } from 'react';
import type { SortOrder } from '../../design-system/lists/SortingArrows';

export type HandleSort<Key> = (key: Key, order: SortOrder) => void;

/**
 * The choice of a header with sortable titles, reported to its list at each change and when the header first shows.
 * Gives the properties of each title.
 */
export function useHeaderSorting<Key extends string>(
  initialKey: Key,
  initialOrder: SortOrder,
  handleSort: HandleSort<Key>,
) {
  const [{ activeSorting, order }, setSorting] = useState({ activeSorting: initialKey, order: initialOrder });
  useEffect(() => handleSort(activeSorting, order), [handleSort, activeSorting, order]);

  return (key: Key) => ({
    isSortable: true,
    isActive: key === activeSorting,
    order,
    onPress: () =>
      setSorting({ activeSorting: key, order: key === activeSorting && order === 'desc' ? 'asc' : 'desc' }),
  });
}
