import { act, renderHook } from '@testing-library/react';
import { type ReactNode, useEffect } from 'react';
import { DEMO_API_KEYS } from '../../local-exchange/accounts/demoLogins';
import { usePortfolio } from '../accounts/usePortfolio';
import { ZolvantClient } from '../api-client/client/ZolvantClient';
import { useConfig } from '../config/ConfigContext';
import { type AppConfig, createConfig } from '../config/createConfig';
import { useEnvironment } from '../config/EnvironmentContext';
import { useActions } from '../session/actions/ActionsContext';
import type { Confirmations } from '../session/actions/Confirmations';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { useUserData } from '../session/useUserData';
import { useInitApiConnection } from '../startup/connection/useInitApiConnection';
import { type AppStore, setupStore } from '../store/store';
import type { AnalyticsService } from '../tracking/AnalyticsService';
import { DummyAnalyticsService } from '../tracking/DummyAnalyticsService';
import { afterTest } from './afterTest';
import { TestProviders } from './TestProviders';
import { until } from './until';

export type StartedApp<Result = unknown> = {
  client: ZolvantClient;
  store: AppStore;
  readonly status: ReturnType<typeof useStart>;
  /** The last return value of the hook. */
  readonly hook: Result;
  /** The requests that wait for the user's second factor. */
  readonly confirmations: Confirmations;
  /** The texts of the toasts, the newest first. */
  readonly toasts: (string | undefined)[];
  /** Names of the events that were sent to analytics. */
  events: string[];
  /** Logs in with a demo API key, and waits until the user's data has loaded. */
  logIn: (clientId?: string) => Promise<void>;
  stop: () => void;
};

type Options = {
  featureToggles?: Partial<AppConfig['featureToggles']>;
  analytics?: AnalyticsService;
  /** What to render. */
  content?: ReactNode;
};

/** Runs what `App` and the home screen run for as long as the app is open. */
function useStart() {
  const { zolvantClient, env } = useConfig();
  const { isTestnet, environment } = useEnvironment();
  const { testApiHost, asiaApiHost } = env;
  const connection = useInitApiConnection({
    config: { zolvantClient, isTest: isTestnet, testApiHost, asiaApiHost, environment },
  });
  const { connectZolvant } = connection;
  useEffect(() => {
    void connectZolvant();
  }, [connectZolvant]);
  const isUserLoaded = useUserData().isLoaded;
  const isLoaded = usePortfolio().isLoaded && isUserLoaded;
  return { ...useLocalAuthState(), ...connection, isLoaded };
}

/**
 * Starts the app without its screens, connected to a local exchange, and renders a hook in it. It is stopped after the
 * test at the latest. To pass the exchange's responses yourself, use `createTestApp`.
 */
export function startApp<Result>(
  exchange: { port: number; url: string },
  useHook?: () => Result,
  { featureToggles, analytics, content }: Options = {},
): StartedApp<Result> {
  const client = new ZolvantClient();
  for (const { timings } of [client.mainConnection, client.publicConnection]) {
    Object.assign(timings, { firstPauseMs: 10, longestPauseMs: 50 });
  }
  const store = setupStore({ zolvantClient: client });
  const config = createConfig();
  const host = `localhost:${exchange.port}`;
  Object.assign(config.zolvantClient, { apiHost: host, publicHostFallback: host, forceInsecureProtocols: true });
  Object.assign(config.env, { testApiHost: `127.0.0.1:${exchange.port}`, asiaApiHost: host });
  Object.assign(config.featureToggles, featureToggles);
  config.breachedPasswordsApi = `${exchange.url}/services/breached-passwords`;
  const events: string[] = [];
  const recorder = Object.assign(new DummyAnalyticsService({ config }), {
    trackEvent: (name: string) => void events.push(name),
  });

  const { result, unmount } = renderHook(
    () => ({ status: useStart(), confirmations: useActions().confirmations, hook: useHook?.() as Result }),
    {
      wrapper: ({ children }) => (
        <TestProviders {...{ client, store, config }} analytics={analytics ?? recorder}>
          {children}
          {content}
        </TestProviders>
      ),
    },
  );
  const stop = () => {
    unmount();
    client.clean();
  };
  afterTest(stop);

  return {
    client,
    store,
    events,
    stop,
    logIn: async (clientId = 'demo-full') => {
      const client_secret = DEMO_API_KEYS.find((key) => key.clientId === clientId)?.clientSecret ?? '';
      await act(() => client.loginByApiKey({ client_id: clientId, client_secret }));
      await until(() => result.current.status.isLoaded && !result.current.status.isLoggingIn);
    },
    get status() {
      return result.current.status;
    },
    get hook() {
      return result.current.hook;
    },
    get confirmations() {
      return result.current.confirmations;
    },
    get toasts() {
      return store.getState().toasts.toasts.map(({ data }) => data.bottomText);
    },
  };
}
