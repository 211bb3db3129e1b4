import { useCallback, useEffect, useState } from 'react';
import { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { useVirtualSessionManager } from '../../api-client/react/useVirtualSessionManager';
import { savedLoginsManager } from '../../api-client/storage/SavedLoginsManager';
import { useConfig } from '../../config/ConfigContext';
import { useConnectionsDetails } from '../../config/useConnectionsDetails';
import { reportError } from '../../errors/reportError';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useAppStore } from '../../store/hooks';
import { clientDetails } from './clientDetails';
import { clientPlugins } from './clientPlugins';
import { saveSessionInfo } from './saveSessionInfo';

type VirtualClient = {
  virtualZolvantClient: ZolvantClient;
  connected: boolean;
  /** Never rejects. If it fails, the next request does too. */
  connectVirtualZolvantClient: () => Promise<void>;
};

/**
 * A second client, on the production or the test network, that is connected while the screen has focus. It restores no
 * session by itself, and a login on it becomes the device's current one. With `isForSavedLogins`, its `restoreSession`
 * restores saved logins without making them current.
 */
export function useVirtualZolvantClient(isTest = false, isForSavedLogins = false): VirtualClient {
  const { env, zolvantClient } = useConfig();
  const store = useAppStore();
  const [client] = useState(() => new ZolvantClient());
  const [connected, setConnected] = useState(false);
  const ownManager = useVirtualSessionManager();
  const sessionsManager = isForSavedLogins ? savedLoginsManager : ownManager;
  const getConnectionDetails = useConnectionsDetails({
    ...zolvantClient,
    apiHost: isTest ? env.testApiHost : zolvantClient.apiHost,
  });

  const connectVirtualZolvantClient = useCallback(async () => {
    try {
      client.init({
        getConnectionDetails,
        callbacks: {
          onConnect: () => setConnected(true),
          onDisconnect: () => setConnected(false),
          onLogin: () => saveSessionInfo(client, sessionsManager, isTest, store),
        },
        plugins: { ...clientPlugins, sessionsManager, isTest },
        clientDetails,
        skipRestoreSession: true,
      });
      await client.connect();
    } catch (error) {
      reportError('The second client did not connect', error);
    }
  }, [client, store, sessionsManager, getConnectionDetails, isTest]);

  useIsomorphicEffect(() => {
    if (connected) return () => client.clean();
  }, [client, connected]);

  // A client that has never connected would keep trying
  useEffect(() => () => client.clean(), [client]);

  return { virtualZolvantClient: client, connected, connectVirtualZolvantClient };
}
