import { useEffect, useMemo, useState } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { useInterval } from '../../live/useInterval';
import { useAppState } from '../../platform/app-state/appState';
import { useServerStatus } from '../../startup/connection/ServerStatusContext';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';

const TOLERANCE_MS = 7000;

/** Tells short interruptions from problems with the exchange that the user has to know about. */
export function useConnectionTrouble() {
  const isConnected = useAppSelector(isConnectedSelector);
  const { serverStatus, requestsOverLimit } = useServerStatus();
  const { forceNativeVersionUpdate } = useConfig();
  const isActive = useAppState() === 'active';
  const [isTimedOut, setIsTimedOut] = useState(false);

  const hasTrouble = !isConnected || serverStatus === 502 || serverStatus === 503 || requestsOverLimit;
  const isWaiting = hasTrouble && isActive;
  useInterval(() => setIsTimedOut(true), isWaiting ? TOLERANCE_MS : null);

  useEffect(() => {
    if (isConnected) setIsTimedOut(false);
  }, [isConnected]);

  // A forced update has to be installed first
  const isAppStatusShown = isTimedOut && hasTrouble && !forceNativeVersionUpdate;
  return useMemo(() => ({ isWaiting, isAppStatusShown }), [isWaiting, isAppStatusShown]);
}
