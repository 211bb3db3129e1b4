import { render } from '@testing-library/react';
import { type PropsWithChildren, type ReactNode, useEffect } from 'react';
import { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { useConfig } from '../config/ConfigContext';
import { createConfig } from '../config/createConfig';
import { useEnvironment } from '../config/EnvironmentContext';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { usePortfolio } from '../session/usePortfolio';
import { useUserData } from '../session/useUserData';
import { useInitApiConnection } from '../startup/connection/useInitApiConnection';
import { type AppStore, setupStore } from '../store/store';
import { afterTest } from './afterTest.ts';
import { TestProviders } from './TestProviders';

export type StartedApp = {
  client: ZolvantClient;
  store: AppStore;
  status: ReturnType<typeof useInitApiConnection> & ReturnType<typeof useLocalAuthState> & { isLoaded: boolean };
  stop: () => void;
};

type BootstrapProps = PropsWithChildren<{ onStatus: (status: StartedApp['status']) => void }>;

function Bootstrap({ onStatus, children }: BootstrapProps) {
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
  onStatus({ ...useLocalAuthState(), ...connection, isLoaded });
  return children;
}

/** The app without its screens, connected to an exchange on this machine. It stops with the test at the latest. */
export function startApp(port: number, children?: ReactNode): StartedApp {
  const client = new ZolvantClient();
  for (const { timings } of [client.mainConnection, client.publicConnection]) {
    Object.assign(timings, { firstPauseMs: 10, longestPauseMs: 50 });
  }
  const store = setupStore({ zolvantClient: client });
  const config = createConfig();
  const host = `localhost:${port}`;
  Object.assign(config.zolvantClient, { apiHost: host, publicHostFallback: host, forceInsecureProtocols: true });
  Object.assign(config.env, { testApiHost: `127.0.0.1:${port}`, asiaApiHost: host });

  let status: StartedApp['status'] | undefined;
  const { unmount } = render(
    <TestProviders client={client} store={store} config={config}>
      <Bootstrap
        onStatus={(next) => {
          status = next;
        }}
      >
        {children}
      </Bootstrap>
    </TestProviders>,
  );
  const stop = () => {
    unmount();
    client.clean();
  };
  afterTest(stop);
  return {
    client,
    store,
    stop,
    get status() {
      if (!status) throw new Error('The app has rendered nothing');
      return status;
    },
  };
}
