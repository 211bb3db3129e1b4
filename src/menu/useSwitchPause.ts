import { useCallback, useEffect, useState } from 'react';

const PAUSE_MS = 5000;

/** For controls that take the app to another network or region: it connects anew before they can be used again. */
export function useSwitchPause(): [isPaused: boolean, pause: () => void] {
  const [isPaused, setIsPaused] = useState(false);
  useEffect(() => {
    if (!isPaused) return;
    const timer = setTimeout(() => setIsPaused(false), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isPaused]);
  return [isPaused, useCallback(() => setIsPaused(true), [])];
}
