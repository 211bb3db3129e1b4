import { useEffect, useMemo, useRef, useState } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { useAppState } from '../../platform/app-state/appState';
import { useServerStatus } from '../../startup/connection/ServerStatusContext';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';

const TOLERANCE_MS = 7000;
/** A return to the app has to reconnect first */
const SHORTEST_TOLERANCE_MS = 3000;

/** Tells short interruptions from problems with the exchange that the user has to know about. */
export function useConnectionTrouble() {
  const isConnected = useAppSelector(isConnectedSelector);
  const { serverStatus, requestsOverLimit } = useServerStatus();
  const { forceNativeVersionUpdate } = useConfig();
  const isActive = useAppState() === 'active';
  const [isTimedOut, setIsTimedOut] = useState(false);

  const hasTrouble = !isConnected || serverStatus === 502 || serverStatus === 503 || requestsOverLimit;
  const isWaiting = hasTrouble && isActive;

  // Goes on after each return, or frequent short absences would put off the status screen, and the lock after it
  const waitedMs = useRef(0);
  useEffect(() => {
    if (!hasTrouble) waitedMs.current = 0;
  }, [hasTrouble]);
  useEffect(() => {
    if (!isWaiting) return;
    const start = performance.now();
    const timer = setTimeout(
      () => setIsTimedOut(true),
      Math.max(TOLERANCE_MS - waitedMs.current, SHORTEST_TOLERANCE_MS),
    );
    return () => {
      clearTimeout(timer);
      waitedMs.current += performance.now() - start;
    };
  }, [isWaiting]);

  useEffect(() => {
    if (isConnected) setIsTimedOut(false);
  }, [isConnected]);

  // A forced update has to be installed first
  const isAppStatusShown = isTimedOut && hasTrouble && !forceNativeVersionUpdate;
  return useMemo(() => ({ isWaiting, isAppStatusShown }), [isWaiting, isAppStatusShown]);
}
