import { useEffect, useRef } from 'react';

/** Calls back every `delayMs`, first after one whole delay. Without a delay it stands still. */
export function useInterval(callback: () => void, delayMs: number | null | undefined): void {
  // A new callback must not start the period afresh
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
