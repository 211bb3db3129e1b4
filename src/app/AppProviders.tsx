/*
 * Nests the providers around `App` and the toasts, and ties the store and the history client to
 * the `zolvantClient` it receives. When the parent passes another client, both are created anew,
 * so nothing held in the old store carries over to the new connection.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { Provider } from 'react-redux';
import type { ZolvantClient } from '../api-client/client/ZolvantClient';
import { HistoryClient } from '../api-client/methods/HistoryClient';
import { SafeArea } from '../design-system/layout/SafeArea';
import { PlatformStateProvider } from '../order-entry/PlatformStateProvider';
import { ActionsProvider } from '../session/actions/ActionsContext';
import { LocalAuthStateProvider } from '../session/LocalAuthStateContext';
import { ServerStatusProvider } from '../startup/connection/ServerStatusContext';
import { ServicesProvider } from '../startup/ServicesContext';
import { setupStore } from '../store/store';
import { App } from './App';
import { lazyScreen } from './navigation/lazyScreen';

/**
 * Imported separately, so loading this module doesn't evaluate the code for toasts.
 */
const AppToasts = lazyScreen(async () => (await import('./AppToasts')).AppToasts);

/** Creates a store and a history client for each client, and provides everything else that screens need. */
export function AppProviders({ zolvantClient }: { zolvantClient: ZolvantClient }) {
  // Memoized because a new store on an ordinary render would throw away the app's whole state.
  const store = useMemo(() => setupStore({ zolvantClient }), [zolvantClient]);
  const historyClient = useMemo(() => new HistoryClient(zolvantClient, {}), [zolvantClient]);

  // `App` and `AppToasts` both have to be inside `LocalAuthStateProvider`, since the cover and the
  // toasts read the lock state. The toasts follow `App` to be drawn over it. They are outside
  // `AppCover`, so they aren't hidden with the screens and have to take account of the lock
  // themselves.
  return (
    <Provider store={store}>
      <SafeArea>
        <KeyboardProvider>
          <ServicesProvider zolvantHistoryClient={historyClient}>
            <ServerStatusProvider>
              <LocalAuthStateProvider>
                <PlatformStateProvider>
                  <ActionsProvider>
                    <GestureHandlerRootView style={styles.screen}>
                      <App />
                      <AppToasts />
                    </GestureHandlerRootView>
                  </ActionsProvider>
                </PlatformStateProvider>
              </LocalAuthStateProvider>
            </ServerStatusProvider>
          </ServicesProvider>
        </KeyboardProvider>
      </SafeArea>
    </Provider>
  );
}

/**
 * Gives the gesture root the full height. The view in `App` also uses `flex: 1` and would have no
 * space to fill if this one shrank to its content.
 */
const styles = StyleSheet.create({ screen: { flex: 1 } });
