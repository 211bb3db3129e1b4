import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { Provider } from 'react-redux';
import { ZolvantClient } from '../src/api-client/client/ZolvantClient.ts';
import { EnvContext } from '../src/config/EnvironmentContext';
import { SafeArea } from '../src/design-system/layout/SafeArea';
import { SheetHost } from '../src/design-system/sheet/SheetHost';
import { theme } from '../src/design-system/theme/theme';
import { ToastContainer } from '../src/design-system/toasts/ToastContainer';
import { setupStore } from '../src/store/store';

const environment = {
  isTestnet: false,
  setTestnet: () => true,
  region: 'GLOBAL',
  setRegion: () => true,
  environment: 'GLOBAL',
  domain: 'example.com',
} as const;

const background = theme.color.darkGray[200];
const navigationTheme = { ...DarkTheme, colors: { ...DarkTheme.colors, background } };

/** The contexts that the app's root provides to every screen, without an exchange. */
export function Providers({ children }: PropsWithChildren) {
  const [store] = useState(() => setupStore({ zolvantClient: new ZolvantClient() }));
  return (
    <Provider store={store}>
      <EnvContext value={environment}>
        <SafeArea>
          <KeyboardProvider>
            <GestureHandlerRootView style={{ flex: 1, backgroundColor: background }}>
              <NavigationContainer theme={navigationTheme} documentTitle={{ enabled: false }}>
                <SheetHost>{children}</SheetHost>
              </NavigationContainer>
              <ToastContainer />
            </GestureHandlerRootView>
          </KeyboardProvider>
        </SafeArea>
      </EnvContext>
    </Provider>
  );
}
