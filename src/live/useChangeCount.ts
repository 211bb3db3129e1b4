import { useState } from 'react';

/** How often a value has changed in a way that counts. The render of a change has the new number already. */
export function useChangeCount<Value>(value: Value, counts: (before: Value, now: Value) => boolean): number {
  const [last, setLast] = useState({ value, count: 0 });
  if (value === last.value) return last.count;
  const count = last.count + (counts(last.value, value) ? 1 : 0);
  setLast({ value, count });
  return count;
}
