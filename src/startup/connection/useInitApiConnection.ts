import { useCallback, useEffect, useRef, useState } from 'react';
import { readExchangeClock } from '../../api-client/client/exchangeClock';
import { describeError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import type { ClientSettings } from '../../config/createConfig';
import type { Environment } from '../../config/environments';
import { useConnectionsDetails } from '../../config/useConnectionsDetails';
import { useSetting } from '../../config/useSetting';
import { claimReport } from '../../errors/failureReports';
import { useAppState } from '../../platform/app-state/appState';
import { onBackOnline } from '../../platform/network/onBackOnline';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { showToastOnce } from '../../store/toasts/showToastOnce';
import { clientDetails } from './clientDetails';
import { clientPlugins } from './clientPlugins';
import { createClientCallbacks } from './createClientCallbacks';
import { useServerStatus } from './ServerStatusContext';
import { storedKeyOf } from './storedKeyOf';

type Config = {
  zolvantClient: ClientSettings;
  isTest: boolean;
  testApiHost: string;
  asiaApiHost: string;
  environment: Environment;
};

/**
 * Connects the app's client and keeps store and status up to date with it. `connectZolvant` changes only with the
 * client: call it in an effect that depends on it, and each client connects once.
 */
export function useInitApiConnection({ config }: { config: Config }) {
  const { zolvantClient, isTest, testApiHost, asiaApiHost, environment } = config;
  const client = useZolvantClient();
  const store = useAppStore();
  const [, setAccountSwitch] = useSetting('isSwitchingAccount');
  const { serverStatus, requestsOverLimit, setServerStatus, setRequestsOverLimit } = useServerStatus();
  const { isAuthenticated, setIsConnecting, setIsLoggingIn } = useLocalAuthState();
  const [initialized, setInitialized] = useState(false);
  const connected = useAppSelector(isConnectedSelector);

  const hosts = { TEST: testApiHost, ASIA: asiaApiHost, GLOBAL: zolvantClient.apiHost };
  const getConnectionDetails = useConnectionsDetails({ ...zolvantClient, apiHost: hosts[environment] });

  // A client keeps the environment with which it was created
  const latest = useRef({ client, isTest, getConnectionDetails, isAuthenticated });
  useEffect(() => {
    latest.current = { client, isTest, getConnectionDetails, isAuthenticated };
  });

  const connectZolvant = useCallback(async () => {
    const { isTest, getConnectionDetails } = latest.current;
    try {
      client.init({
        getConnectionDetails,
        callbacks: createClientCallbacks(client, isTest, {
          store,
          isCurrent: () => latest.current.client === client,
          isAuthenticated: () => latest.current.isAuthenticated,
          // Once, because many requests often fail for the same reason
          showError: (bottomText) => showToastOnce(store, { variant: 'error', bottomText }),
          setAccountSwitch,
          setServerStatus,
          setRequestsOverLimit,
          setIsConnecting,
          setIsLoggingIn,
          setInitialized,
        }),
        plugins: { ...clientPlugins, sessionsManager: mobileSessionsManager, isTest },
        clientDetails,
      });
      await client.connect();
    } catch (error) {
      console.error('useInitApiConnection, connect() error:', describeError(error));
    }
  }, [client, store, setAccountSwitch, setServerStatus, setRequestsOverLimit, setIsConnecting, setIsLoggingIn]);

  const appState = useAppState();
  useEffect(() => {
    if (appState === 'active') client.wakeUp();
  }, [appState, client]);
  useEffect(() => onBackOnline(() => client.wakeUp()), [client]);
  useEffect(() => {
    // The phone's clock may have been changed while the app was in the background. A failure isn't shown to the user
    if (connected && appState === 'active') readExchangeClock(client).catch(claimReport);
  }, [connected, appState, client]);

  const userId = useAppSelector(userIdSelector);
  useEffect(() => {
    // Moves a key stored by an older build to where the next login looks for it
    if (userId) void storedKeyOf(userId);
  }, [userId]);

  return { initialized, serverStatus, requestsOverLimit, connected, connectZolvant };
}
