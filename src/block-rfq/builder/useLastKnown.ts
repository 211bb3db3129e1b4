import { useState } from 'react';

/**
 * The value, or while it isn't known the one before it, if that was about the same subject. It has to stay the same
 * object while nothing changes.
 */
export function useLastKnown<Value>(value: Value | undefined, first: Value, subject = ''): Value {
  const [last, setLast] = useState({ value: first, subject });
  if (value !== undefined && (value !== last.value || subject !== last.subject)) setLast({ value, subject });
  return value ?? (subject === last.subject ? last.value : first);
}
