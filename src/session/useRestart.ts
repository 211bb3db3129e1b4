import { useCallback } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useEnvironment } from '../config/EnvironmentContext';
import { reloadApp } from '../platform/reload/reloadApp';

/** Restarts the app in the same account. In browsers, another tab may have chosen a different one for the next start. */
export function useRestart(): () => Promise<void> {
  const { mainConnection } = useZolvantClient();
  const { isTestnet, setTestnet } = useEnvironment();
  return useCallback(async () => {
    await mainConnection.chooseForNextStart();
    setTestnet(isTestnet, true);
    await reloadApp();
  }, [mainConnection, isTestnet, setTestnet]);
}
