import { useEffect, useMemo, useState } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { useInterval } from '../../live/useInterval';
import { useAppState } from '../../platform/app-state/appState';
import { useServerStatus } from '../../startup/connection/ServerStatusContext';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';

const PATIENCE_MS = 7000;

/** Tells apart trouble with the exchange that passes and trouble that the user has to know of. */
export function useConnectionTrouble() {
  const isConnected = useAppSelector(isConnectedSelector);
  const { serverStatus, requestsOverLimit } = useServerStatus();
  const { forceNativeVersionUpdate } = useConfig();
  const isActive = useAppState() === 'active';
  const [isPatienceOver, setIsPatienceOver] = useState(false);

  const hasTrouble = !isConnected || serverStatus === 502 || serverStatus === 503 || requestsOverLimit;
  const isWaiting = hasTrouble && isActive;
  useInterval(() => setIsPatienceOver(true), isWaiting ? PATIENCE_MS : null);

  useEffect(() => {
    if (isConnected) setIsPatienceOver(false);
  }, [isConnected]);

  // A forced update has to be installed first
  const isAppStatusShown = isPatienceOver && hasTrouble && !forceNativeVersionUpdate;
  return useMemo(() => ({ isWaiting, isAppStatusShown }), [isWaiting, isAppStatusShown]);
}
