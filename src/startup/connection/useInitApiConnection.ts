import { useCallback, useEffect, useRef, useState } from 'react';
import { readExchangeClock } from '../../api-client/client/exchangeClock.ts';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import type { ClientSettings } from '../../config/createConfig';
import type { Environment } from '../../config/environments';
import { useConnectionsDetails } from '../../config/useConnectionsDetails';
import { useSetting } from '../../config/useSetting';
import { claimReport } from '../../errors/failureReports';
import { useAppState } from '../../platform/app-state/appState';
import { randomBytes } from '../../platform/random/random';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { showToastOnce } from '../../store/toasts/showToastOnce';
import { clientDetails } from './clientDetails';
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
 * Connects the app's client and keeps store and status in step with it. `connectZolvant` changes only with the client,
 * so that whoever calls it at each change connects every client once.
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

  // A client keeps the environment that it was made for.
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
          // one reason often refuses many requests at once
          showError: (bottomText) => showToastOnce(store, { variant: 'error', bottomText }),
          setAccountSwitch,
          setServerStatus,
          setRequestsOverLimit,
          setIsConnecting,
          setIsLoggingIn,
          setInitialized,
        }),
        plugins: { sessionsManager: mobileSessionsManager, isTest, randomBytes },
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
  useEffect(() => {
    // the phone's clock may have been set while the app was away; a failure is nothing for the user to read
    if (connected && appState === 'active') readExchangeClock(client).catch(claimReport);
  }, [connected, appState, client]);

  const userId = useAppSelector(userIdSelector);
  useEffect(() => {
    // brings a key that an older build stored to where the next login looks for it
    if (userId) storedKeyOf(userId).catch(() => {});
  }, [userId]);

  return { initialized, serverStatus, requestsOverLimit, connected, connectZolvant };
}
