/*
 * Builds the function that resolves a client's endpoints from the caller's host settings, the
 * current environment and the configured public hosts. The hook chooses the fallback host, and the
 * function it returns can ask the shared client for connection parameters.
 */
import { useMemo } from 'react';
import { createGetConnectionDetails, type GetConnectionDetails } from '../api-client/client/connectionDetails';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useConfig } from './ConfigContext';
import type { ClientSettings } from './createConfig';
import { useEnvironment } from './EnvironmentContext';
import { ENVIRONMENTS } from './environments';

/** Returns the function by which a client gets its endpoints each time it connects. */
export function useConnectionsDetails({
  apiHost,
  forceInsecureProtocols,
  isLocalInstance,
}: Pick<ClientSettings, 'apiHost' | 'forceInsecureProtocols' | 'isLocalInstance'>): GetConnectionDetails {
  const { isTestnet, region } = useEnvironment();
  const client = useZolvantClient();
  const {
    env,
    zolvantClient: { publicHost, publicHostFallback },
  } = useConfig();
  // A fallback for the region, not a host in it: the tests expect `zolvant.example` for ASIA and
  // `asia.zolvant.example` for GLOBAL.
  const regionFallback = region === ENVIRONMENTS.ASIA ? env.publicAsiaHostFallback : publicHostFallback;
  const fallback = isTestnet ? env.publicTestHostFallback : regionFallback;

  // The function keeps its identity until one of these values changes. They are listed singly, so
  // a new settings object with equal contents doesn't rebuild it.
  return useMemo(
    () =>
      createGetConnectionDetails(
        { apiHost, forceInsecureProtocols, isLocalInstance, publicHost, publicHostFallback: fallback },
        isTestnet,
        (params) => client.fetchConnectionsParams(params),
      ),
    [apiHost, forceInsecureProtocols, isLocalInstance, publicHost, fallback, isTestnet, client],
  );
}
