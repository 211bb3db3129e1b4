import { useCallback, useEffect, useState } from 'react';

const PAUSE_MS = 5000;

/** Disables controls that switch the network or region for a while, so that the app can reconnect first. */
export function useSwitchPause(): [isPaused: boolean, pause: () => void] {
  const [isPaused, setIsPaused] = useState(false);
  useEffect(() => {
    if (!isPaused) return;
    const timer = setTimeout(() => setIsPaused(false), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isPaused]);
  return [isPaused, useCallback(() => setIsPaused(true), [])];
}
