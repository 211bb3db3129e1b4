/*
 * Wraps a test's components in the app's context providers, around a client, a store and a config
 * that the test supplies. What a test shouldn't need is replaced by something inert: guided tours,
 * screen insets and, unless the test passes its own, analytics. The nesting matters, since a
 * provider can only use the contexts of those around it.
 */
import { type PropsWithChildren, useState } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { ZolvantClient } from '../api-client/client/ZolvantClient';
import { HistoryClient } from '../api-client/methods/HistoryClient';
import { ZolvantClientProvider } from '../api-client/react/ZolvantClientContext';
import { SecurityKeyContext } from '../auth/SecurityKeyContext';
import { AppSettingsProvider } from '../config/AppSettingsContext';
import { ConfigProvider } from '../config/ConfigContext';
import type { AppConfig } from '../config/createConfig';
import { EnvProvider } from '../config/EnvironmentContext';
import { type Onboarding, OnboardingContext } from '../design-system/tour/OnboardingContext';
import { OnboardingEventEmitter } from '../design-system/tour/OnboardingEventEmitter';
import { ActionsProvider, useActions } from '../session/actions/ActionsContext';
import { LocalAuthStateProvider } from '../session/LocalAuthStateContext';
import { ServerStatusProvider } from '../startup/connection/ServerStatusContext';
import { ServicesProvider } from '../startup/ServicesContext';
import type { AppStore } from '../store/store';
import { AnalyticsProvider } from '../tracking/AnalyticsContext';
import type { AnalyticsService } from '../tracking/AnalyticsService';
import { DummyAnalyticsService } from '../tracking/DummyAnalyticsService';

/** A screen without a notch or system bars. */
const noInsets: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** No guided tours in tests. */
const noTours: Onboarding = {
  isOnboardingActive: false,
  onboardingEventEmitter: new OnboardingEventEmitter(),
  // The tour functions do nothing, so components that register for a tour or start one can call
  // them freely.
  onRegisterComponent: () => {},
  startOnboardingProcess: () => {},
  leaveOnboardingProcess: () => {},
};

type TestProvidersProps = PropsWithChildren<{
  /**
   * Should be the client that the store's requests use, as `createTestApp` arranges. Otherwise
   * hooks and thunks would talk to different exchanges.
   */
  client: ZolvantClient;
  store: AppStore;
  config: AppConfig;
  /**
   * For a test that looks at what is tracked. Without it, a dummy service is used.
   */
  analytics?: AnalyticsService;
}>;

/** Gives tests the requests for a second factor, without the sheet. */
function SecondFactors({ children }: PropsWithChildren) {
  // Calls `useActions`, so it has to be rendered inside `ActionsProvider`. That is why this is a
  // component of its own and not a line in `TestProviders`, which renders that provider itself.
  return <SecurityKeyContext value={useActions().confirmations}>{children}</SecurityKeyContext>;
}

/** Everything that the app's screens get from hooks. */
export function TestProviders({ client, store, config, analytics, children }: TestProvidersProps) {
  // Created once per mounted tree and kept across renders, so the context value stays the same.
  // It's created even if `analytics` is given, because a hook can't be called conditionally.
  const [noAnalytics] = useState(() => new DummyAnalyticsService({ config }));
  // Built on the test's client. It keeps the client of the first render, even if a later render
  // passes another one.
  const [historyClient] = useState(() => new HistoryClient(client, {}));
  // The environment's callback for a new client does nothing here, so the client stays the one
  // that was passed in.
  return (
    <AppSettingsProvider>
      <ConfigProvider config={config}>
        <AnalyticsProvider service={analytics ?? noAnalytics}>
          <ZolvantClientProvider zolvantClient={client}>
            <EnvProvider reinitializeZolvantClient={() => {}}>
              <Provider store={store}>
                <ServicesProvider zolvantHistoryClient={historyClient}>
                  <ServerStatusProvider>
                    <LocalAuthStateProvider>
                      <ActionsProvider>
                        <SecondFactors>
                          <OnboardingContext value={noTours}>
                            <SafeAreaInsetsContext value={noInsets}>{children}</SafeAreaInsetsContext>
                          </OnboardingContext>
                        </SecondFactors>
                      </ActionsProvider>
                    </LocalAuthStateProvider>
                  </ServerStatusProvider>
                </ServicesProvider>
              </Provider>
            </EnvProvider>
          </ZolvantClientProvider>
        </AnalyticsProvider>
      </ConfigProvider>
    </AppSettingsProvider>
  );
}
