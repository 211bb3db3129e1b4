import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { Provider } from 'react-redux';
import type { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { HistoryClient } from '../api-client/methods/HistoryClient.ts';
import { SafeArea } from '../design-system/layout/SafeArea';
import { ToastContainer } from '../design-system/toasts/ToastContainer';
import { useInitLanguage } from '../i18n/useInitLanguage';
import { LocalAuthStateProvider } from '../startup/LocalAuthStateContext';
import { ServerStatusProvider } from '../startup/ServerStatusContext';
import { ServicesProvider } from '../startup/ServicesContext';
import { setupStore } from '../store/store';
import { App } from './App';

/** A store and a history client for each client, and what else the screens stand in. */
export function AppProviders({ zolvantClient }: { zolvantClient: ZolvantClient }) {
  const store = useMemo(() => setupStore({ zolvantClient }), [zolvantClient]);
  const historyClient = useMemo(() => new HistoryClient(zolvantClient, {}), [zolvantClient]);
  const hasLanguage = useInitLanguage();

  if (!hasLanguage) return null;
  return (
    <Provider store={store}>
      <SafeArea>
        <KeyboardProvider>
          <ServicesProvider zolvantHistoryClient={historyClient}>
            <ServerStatusProvider>
              <LocalAuthStateProvider>
                <GestureHandlerRootView style={styles.screen}>
                  <App />
                  <ToastContainer />
                </GestureHandlerRootView>
              </LocalAuthStateProvider>
            </ServerStatusProvider>
          </ServicesProvider>
        </KeyboardProvider>
      </SafeArea>
    </Provider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
