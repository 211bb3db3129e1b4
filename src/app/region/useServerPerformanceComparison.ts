import { useEffect, useState } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { ENVIRONMENTS, type Region } from '../../config/environments';
import { useConnectionsDetails } from '../../config/useConnectionsDetails';
import { chooseBestServerByWsConnect, getTimeDifference } from './compareServers';

/** Measures in the background which region's server is faster for this device. */
export function useServerPerformanceComparison() {
  const { zolvantClient, env } = useConfig();
  const { environment } = useEnvironment();
  const getGlobalDetails = useConnectionsDetails(zolvantClient);
  const getAsiaDetails = useConnectionsDetails({ ...zolvantClient, apiHost: env.asiaApiHost });
  const [bestEnvironment, setBestEnvironment] = useState<Region | null>(null);
  const [timeDifference, setTimeDifference] = useState<number | null>(null);
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    let isCancelled = false;
    const compare = async () => {
      const [{ wsEndpoint: global }, { wsEndpoint: asia }] = await Promise.all([
        getGlobalDetails('public'),
        getAsiaDetails('public'),
      ]);
      const comparison = await chooseBestServerByWsConnect([global, asia]);
      if (isCancelled) return;
      const { bestResult, results = [] } = comparison ?? {};
      const fastest = bestResult?.url === asia ? ENVIRONMENTS.ASIA : ENVIRONMENTS.GLOBAL;
      setBestEnvironment(bestResult ? fastest : null);
      setTimeDifference(getTimeDifference(environment === ENVIRONMENTS.ASIA ? asia : global, results, bestResult));
      setIsLoading(false);
    };
    void compare();
    return () => {
      isCancelled = true;
    };
  }, [environment, getGlobalDetails, getAsiaDetails]);

  return { currentEnvironment: environment, bestEnvironment, timeDifference, isLoading };
}
