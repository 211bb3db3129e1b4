import { useEffect, useState } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { getLatency } from './getLatency';

const PERIOD_MS = 2000;

/** In ms; null before the first response and after a failure. */
export type Latencies = { europe: number | null; asia: number | null };

/** Measures the response times of the exchange's two servers. */
export function useLatency(): Latencies {
  const { globalDomain, env, zolvantClient } = useConfig();
  const { asiaApiHost } = env;
  const { forceInsecureProtocols } = zolvantClient;
  const [latencies, setLatencies] = useState<Latencies>({ europe: null, asia: null });

  useEffect(() => {
    const probe = async (server: keyof Latencies, host: string) => {
      const latency = await getLatency(host, forceInsecureProtocols);
      setLatencies((before) => ({ ...before, [server]: latency }));
    };
    const timer = setInterval(() => {
      void probe('europe', globalDomain);
      void probe('asia', asiaApiHost);
    }, PERIOD_MS);
    return () => clearInterval(timer);
  }, [globalDomain, asiaApiHost, forceInsecureProtocols]);

  return latencies;
}
