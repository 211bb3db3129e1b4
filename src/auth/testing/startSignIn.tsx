import type { PropsWithChildren } from 'react';
import { ConfigProvider } from '../../config/ConfigContext';
import { type AppConfig, createConfig } from '../../config/createConfig';
import { useActions } from '../../session/actions/ActionsContext';
import type { Confirmations } from '../../session/actions/Confirmations';
import { AnalyticsProvider } from '../../startup/analytics/AnalyticsContext';
import { DummyAnalyticsService } from '../../startup/analytics/DummyAnalyticsService';
import { readHook } from '../../testing/readHook';
import { type StartedApp, startApp } from '../../testing/startApp';
import { until } from '../../testing/until.ts';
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

function WithoutSheet({ children }: PropsWithChildren) {
  return <SecurityKeyContext value={useActions().confirmations}>{children}</SecurityKeyContext>;
}

/** The app without its screens, at a local exchange, with a hook of this feature in use. */
export async function startSignIn<Result>(
  exchange: { port: number; url: string },
  useHook: () => Result,
  featureToggles: Partial<AppConfig['featureToggles']> = {},
): Promise<SignIn<Result>> {
  const config = createConfig();
  config.breachedPasswordsApi = `${exchange.url}/services/breached-passwords`;
  Object.assign(config.featureToggles, featureToggles);
  const events: string[] = [];
  const analytics = Object.assign(new DummyAnalyticsService({ config }), {
    trackEvent: (name: string) => void events.push(name),
  });
  const hook = readHook(useHook);
  const actions = readHook(useActions);

  const app = startApp(
    exchange.port,
    <ConfigProvider config={config}>
      <AnalyticsProvider service={analytics}>
        {actions.screen}
        <WithoutSheet>{hook.screen}</WithoutSheet>
      </AnalyticsProvider>
    </ConfigProvider>,
  );
  await until(() => app.status.initialized);
  return {
    app,
    confirmations: actions.current.confirmations,
    events,
    get hook() {
      return hook.current;
    },
    get toasts() {
      return app.store.getState().toasts.toasts.map(({ data }) => data.bottomText);
    },
  };
}
