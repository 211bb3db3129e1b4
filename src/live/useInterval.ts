import { useEffect, useRef } from 'react';

/** Calls back every `delayMs`, for the first time after one delay. Null pauses it. */
export function useInterval(callback: () => void, delayMs: number | null | undefined): void {
  // A new callback must not restart the interval
  const latest = useRef(callback);
  useEffect(() => {
    latest.current = callback;
  }, [callback]);

  useEffect(() => {
    if (typeof delayMs !== 'number') return;
    const timer = setInterval(() => latest.current(), delayMs);
    return () => clearInterval(timer);
  }, [delayMs]);
}
