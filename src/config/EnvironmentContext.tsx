import { createContext, type PropsWithChildren, useCallback, useContext, useMemo, useState } from 'react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { ENV_IS_TEST, ENV_REGION } from '../api-client/storage/storageKeys';
import { useConfig } from './ConfigContext';
import { ENVIRONMENTS, type Environment, type Region } from './environments';

type EnvContextValue = {
  isTestnet: boolean;
  /**
   * Returns false and changes nothing if the device has no storage left (see `useReportUnstored`). `skipReinitialize`
   * keeps the current client, for callers that restart the app right afterwards.
   */
  setTestnet: (isTestnet: boolean, skipReinitialize?: boolean) => boolean;
  /** The chosen region. It is remembered, but has no effect, while the test network is on. */
  region: Region;
  setRegion: (region: Region, skipReinitialize?: boolean) => boolean;
  environment: Environment;
  /** Web domain that links point to. */
  domain: string;
};

export const EnvContext = createContext<EnvContextValue | null>(null);

type Props = PropsWithChildren<{ reinitializeZolvantClient: () => void }>;

/** The network and region of the exchange that the app connects to, stored on the device. */
export function EnvProvider({ children, reinitializeZolvantClient }: Props) {
  const { env, globalDomain } = useConfig();
  const [{ isTestnet, region }, setState] = useState(readEnvironment);

  const setTestnet = useCallback(
    (next: boolean, skipReinitialize = false) => {
      if (!MMKVStorage.hasRoom()) return false;
      MMKVStorage.setItem(ENV_IS_TEST, String(next));
      setState((state) => ({ ...state, isTestnet: next }));
      if (!skipReinitialize) reinitializeZolvantClient();
      return true;
    },
    [reinitializeZolvantClient],
  );

  const setRegion = useCallback(
    (next: Region, skipReinitialize = false) => {
      if (!MMKVStorage.hasRoom()) return false;
      MMKVStorage.setItem(ENV_REGION, next);
      setState((state) => ({ ...state, region: next }));
      if (!isTestnet && !skipReinitialize) reinitializeZolvantClient();
      return true;
    },
    [isTestnet, reinitializeZolvantClient],
  );

  const value = useMemo(() => {
    const environment = isTestnet ? ENVIRONMENTS.TEST : region;
    const domains = { GLOBAL: globalDomain, ASIA: env.asiaDomain, TEST: env.testDomain };
    return { isTestnet, setTestnet, region, setRegion, environment, domain: domains[environment] || globalDomain };
  }, [isTestnet, setTestnet, region, setRegion, env, globalDomain]);

  return <EnvContext.Provider value={value}>{children}</EnvContext.Provider>;
}

export function useEnvironment(): EnvContextValue {
  const value = useContext(EnvContext);
  if (!value) throw new Error('useEnvironment must be used within an EnvProvider');
  return value;
}

function readEnvironment(): { isTestnet: boolean; region: Region } {
  return {
    isTestnet: MMKVStorage.getItem(ENV_IS_TEST) === 'true',
    region: MMKVStorage.getItem(ENV_REGION) === ENVIRONMENTS.ASIA ? ENVIRONMENTS.ASIA : ENVIRONMENTS.GLOBAL,
  };
}
