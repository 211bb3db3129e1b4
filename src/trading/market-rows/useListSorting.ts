import { useCallback, useState } from 'react';
import type { SortOrder } from '../../design-system/lists/SortingArrows';

/** The sorting of a list. Its header sets it through `handleSort`. */
export function useListSorting<Key extends string>(initialKey: Key, initialOrder: SortOrder) {
  const [orderBy, setOrderBy] = useState(initialKey);
  const [order, setOrder] = useState(initialOrder);
  const handleSort = useCallback((key: Key, newOrder: SortOrder) => {
    setOrder(newOrder);
    setOrderBy(key);
  }, []);
  return { orderBy, order, setOrderBy, setOrder, handleSort };
}
