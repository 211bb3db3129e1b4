import { useCallback, useEffect, useState } from 'react';
import { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { ZolvantClientProvider } from '../api-client/react/ZolvantClientContext';
import { AppSettingsProvider } from '../config/AppSettingsContext';
import { ConfigProvider } from '../config/ConfigContext';
import { createConfig } from '../config/createConfig';
import { EnvProvider } from '../config/EnvironmentContext';
import { openStorage } from '../config/openStorage';
import { AppProviders } from './AppProviders';

const config = createConfig();

/** Owns the app's client. Nothing shows before the device's stores are open. */
export function AppRoot() {
  const [isStorageOpen, setIsStorageOpen] = useState(false);
  const [client, setClient] = useState(() => new ZolvantClient());

  useEffect(() => {
    openStorage()
      .catch((error) => console.warn('The stored settings could not be opened', error))
      .finally(() => setIsStorageOpen(true));
  }, []);

  const reinitializeZolvantClient = useCallback(() => {
    client.clean();
    setClient(new ZolvantClient());
  }, [client]);

  if (!isStorageOpen) return null;
  return (
    <AppSettingsProvider>
      <ConfigProvider config={config}>
        <ZolvantClientProvider zolvantClient={client}>
          <EnvProvider reinitializeZolvantClient={reinitializeZolvantClient}>
            <AppProviders zolvantClient={client} />
          </EnvProvider>
        </ZolvantClientProvider>
      </ConfigProvider>
    </AppSettingsProvider>
  );
}
