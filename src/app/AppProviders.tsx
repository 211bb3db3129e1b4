import { useMemo } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { HistoryClient } from '../api-client/methods/HistoryClient.ts';
import { LocalAuthStateProvider } from '../startup/LocalAuthStateContext';
import { ServerStatusProvider } from '../startup/ServerStatusContext';
import { ServicesProvider } from '../startup/ServicesContext';
import { setupStore } from '../store/store';
import { App } from './App';

/** A store and a history client for each client. */
export function AppProviders({ zolvantClient }: { zolvantClient: ZolvantClient }) {
  const store = useMemo(() => setupStore({ zolvantClient }), [zolvantClient]);
  const historyClient = useMemo(() => new HistoryClient(zolvantClient, {}), [zolvantClient]);
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <ServicesProvider zolvantHistoryClient={historyClient}>
          <ServerStatusProvider>
            <LocalAuthStateProvider>
              <App />
            </LocalAuthStateProvider>
          </ServerStatusProvider>
        </ServicesProvider>
      </SafeAreaProvider>
    </Provider>
  );
}
