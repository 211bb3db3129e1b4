import { useEffect, useState } from 'react';
import type { SortOrder } from '../../design-system/lists/SortingArrows';

export type HandleSort<Key> = (key: Key, order: SortOrder) => void;

/**
 * The sorting chosen in a list's header. Calls `handleSort` on mount and on each change, and returns the props of each
 * title.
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
