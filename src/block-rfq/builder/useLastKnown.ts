import { useState } from 'react';

/**
 * Returns the last known value while `value` is undefined, unless `subject` has changed since. An unchanged value has
 * to be the same object on every render.
 */
export function useLastKnown<Value>(value: Value | undefined, first: Value, subject = ''): Value {
  const [last, setLast] = useState({ value: first, subject });
  if (value !== undefined && (value !== last.value || subject !== last.subject)) setLast({ value, subject });
  return value ?? (subject === last.subject ? last.value : first);
}
