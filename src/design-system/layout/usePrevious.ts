import { useEffect, useRef } from 'react';

/** Returns the value of the previous render: when the value changes, the old one. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  }, [value]);
  return previous.current;
}
