import { useCallback, useEffect, useRef, useState } from 'react';
import { ZolvantClient } from '../api-client/client/ZolvantClient';
import { ZolvantClientProvider } from '../api-client/react/ZolvantClientContext';
import { AppSettingsProvider } from '../config/AppSettingsContext';
import { ConfigProvider } from '../config/ConfigContext';
import { createConfig } from '../config/createConfig';
import { EnvProvider } from '../config/EnvironmentContext';
import { openStorage } from '../config/openStorage';
import { runStorageMigration } from '../startup/migration/runStorageMigration';
import { AnalyticsProvider } from '../tracking/AnalyticsContext';
import { startAnalytics } from '../tracking/startAnalytics';
import { AppProviders } from './AppProviders';
import { finishSignOut } from './lock/finishSignOut';
import { hasClientLogs } from './logs/hasClientLogs';
import { logger } from './logs/logger';

const config = createConfig();
const analytics = startAnalytics(config);

const createClient = () => new ZolvantClient(hasClientLogs(config) ? logger : undefined);

/** Creates the app's client. Renders nothing until the device's stores are open. */
export function AppRoot() {
  const [isStorageOpen, setIsStorageOpen] = useState(false);
  const [client, setClient] = useState(createClient);
  const latestClient = useRef(client);

  useEffect(() => {
    openStorage()
      .then(() => runStorageMigration())
      .then(finishSignOut)
      .catch((error) => console.warn('Storage migration failed', error))
      .finally(() => setIsStorageOpen(true));
  }, []);

  // Android may destroy the screens and create new ones in the same process, e.g. after a change of the font size
  useEffect(() => () => latestClient.current.clean(), []);

  const reinitializeZolvantClient = useCallback(() => {
    const replaced = latestClient.current;
    replaced.clean();
    latestClient.current = createClient();
    // In a browser, another tab may have made a different login the device's current one
    latestClient.current.mainConnection.continueLoginOf(replaced.mainConnection);
    setClient(latestClient.current);
  }, []);

  if (!isStorageOpen) return null;
  return (
    <AppSettingsProvider>
      <ConfigProvider config={config}>
        <AnalyticsProvider service={analytics}>
          <ZolvantClientProvider zolvantClient={client}>
            <EnvProvider reinitializeZolvantClient={reinitializeZolvantClient}>
              <AppProviders zolvantClient={client} />
            </EnvProvider>
          </ZolvantClientProvider>
        </AnalyticsProvider>
      </ConfigProvider>
    </AppSettingsProvider>
  );
}
