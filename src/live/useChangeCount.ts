import { useState } from 'react';

/**
 * Counts the changes of a value for which `counts` is true. The render that brings a change has the new count already.
 */
export function useChangeCount<Value>(value: Value, counts: (before: Value, now: Value) => boolean): number {
  const [last, setLast] = useState({ value, count: 0 });
  if (value === last.value) return last.count;
  const count = last.count + (counts(last.value, value) ? 1 : 0);
  setLast({ value, count });
  return count;
}
