import { useEffect, useRef } from 'react';

/** Gives the value of the last render in which it changed: in the render of a change, the old value. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  }, [value]);
  return previous.current;
}
