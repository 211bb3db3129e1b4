import { ConfigProvider } from '../../config/ConfigContext';
import { type AppConfig, createConfig } from '../../config/createConfig';
import { AnalyticsProvider } from '../../startup/analytics/AnalyticsContext';
import { DummyAnalyticsService } from '../../startup/analytics/DummyAnalyticsService';
import { readHook } from '../../testing/readHook';
import { type StartedApp, startApp } from '../../testing/startApp';
import { until } from '../../testing/until.ts';
import { Confirmations } from '../confirmation/Confirmations';
import { SecurityKeyContext } from '../SecurityKeyContext';

export type SignIn<Result> = {
  app: StartedApp;
  /** What the hook gave last. */
  readonly hook: Result;
  /** The user's side of the requests that need a second factor. */
  confirmations: Confirmations;
  /** Names of the events that analytics were told of. */
  events: string[];
  /** What the toasts say, the newest first. */
  readonly toasts: (string | undefined)[];
};

/** The app without its screens, at a local exchange, with a hook of this feature in use. */
export async function startSignIn<Result>(
  exchange: { port: number; url: string },
  useHook: () => Result,
  featureToggles: Partial<AppConfig['featureToggles']> = {},
): Promise<SignIn<Result>> {
  const config = createConfig();
  config.breachedPasswordsApi = `${exchange.url}/services/breached-passwords`;
  Object.assign(config.featureToggles, featureToggles);
  const confirmations = new Confirmations();
  const events: string[] = [];
  const analytics = Object.assign(new DummyAnalyticsService({ config }), {
    trackEvent: (name: string) => void events.push(name),
  });
  const hook = readHook(useHook);

  const securityKey = { securityKeyWrapper: confirmations.securityKeyWrapper };
  const app = startApp(
    exchange.port,
    <ConfigProvider config={config}>
      <AnalyticsProvider service={analytics}>
        <SecurityKeyContext value={securityKey}>{hook.screen}</SecurityKeyContext>
      </AnalyticsProvider>
    </ConfigProvider>,
  );
  await until(() => app.status.initialized);
  return {
    app,
    confirmations,
    events,
    get hook() {
      return hook.current;
    },
    get toasts() {
      return app.store.getState().toasts.toasts.map(({ data }) => data.bottomText);
    },
  };
}
