import { describeError } from '../connection/apiErrors.ts';
import type { ConnectionDetails, ConnectionType } from '../connection/connectionTypes.ts';

const CACHE_MS = 200;

/** Hosts are names without a scheme, with a port if it isn't the default one. */
export type ConnectionParams = {
  apiHost: string;
  /** Plain HTTP and WebSocket, for an exchange on the same machine. */
  forceInsecureProtocols: boolean;
  /** Has no effect. */
  isLocalInstance?: boolean;
  /** Host of the public connection, if it isn't `apiHost`. */
  publicHost?: string;
  publicHostFallback?: string;
  publicStreamPathFallback?: string;
};

export type Endpoints = Omit<ConnectionDetails, 'type'>;

/** The endpoints that the exchange announces. Types may be missing. */
export type DiscoveredEndpoints = Partial<Record<ConnectionType, Partial<Endpoints>>>;

export type GetConnectionDetails = (type: ConnectionType) => Promise<ConnectionDetails>;

/** The built-in endpoints. */
export function getConnectionsParams(params: ConnectionParams): Record<ConnectionType, Endpoints> {
  const { apiHost, forceInsecureProtocols, publicHost, publicHostFallback } = params;
  const ws = forceInsecureProtocols ? 'ws://' : 'wss://';
  const restEndpoint = `${forceInsecureProtocols ? 'http://' : 'https://'}${apiHost}/api/v2`;
  return {
    main: { restEndpoint, wsEndpoint: `${ws}${apiHost}/ws/api/v2` },
    public: {
      restEndpoint: '',
      wsEndpoint: `${ws}${publicHost || apiHost}/ws/api/v2`,
      ...(publicHostFallback && {
        wsFallbackEndpoint: `${ws}${publicHostFallback}${params.publicStreamPathFallback || '/ws/api/v2'}`,
      }),
    },
    history: { restEndpoint, wsEndpoint: '' },
  };
}

/**
 * Creates the function from which a client gets its endpoints before it connects. It never rejects: if the exchange
 * doesn't answer, it returns the built-in endpoints. Both connections of a client ask at the same time and share one
 * request.
 */
export function createGetConnectionDetails(
  params: ConnectionParams,
  isTestnet: boolean,
  fetchConnectionsParams: (params: ConnectionParams) => Promise<DiscoveredEndpoints>,
): GetConnectionDetails {
  let loading: Promise<Record<ConnectionType, Endpoints>> | undefined;
  let loadedAt = 0;

  async function load(): Promise<Record<ConnectionType, Endpoints>> {
    const builtIn = getConnectionsParams(params);
    try {
      return mergeEndpoints(builtIn, await fetchConnectionsParams(params), params, isTestnet);
    } catch (error) {
      console.warn(`cannot fetch connection params - used predefined ones, ${describeError(error)}`);
      return builtIn;
    }
  }

  return async (type) => {
    // Monotonic, as the phone's clock can be set back
    const now = performance.now();
    if (!loading || now - loadedAt >= CACHE_MS) {
      loading = load();
      loadedAt = now;
    }
    return { ...(await loading)[type], type };
  };
}

function mergeEndpoints(
  builtIn: Record<ConnectionType, Endpoints>,
  discovered: DiscoveredEndpoints,
  { publicHost, publicHostFallback }: ConnectionParams,
  isTestnet: boolean,
): Record<ConnectionType, Endpoints> {
  const merged = {
    main: { ...builtIn.main, ...discovered.main },
    public: { ...builtIn.public, ...discovered.public },
    history: { ...builtIn.history, ...discovered.history },
  };
  if (publicHostFallback) merged.public.wsFallbackEndpoint = builtIn.public.wsFallbackEndpoint;
  if (publicHost || isTestnet) {
    merged.public.wsEndpoint = builtIn.public.wsEndpoint;
    merged.history.restEndpoint = builtIn.history.restEndpoint;
  }
  return merged;
}
