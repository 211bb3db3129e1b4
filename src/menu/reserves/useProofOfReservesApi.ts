import { fetchWithin } from '../../api-client/connection/fetchJson.ts';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';

const TIMEOUT_MS = 15_000;

/** Host of the service that publishes what the exchange owes and owns. */
export function useProofOfReservesApi(): string {
  const { reservesApi } = useConfig();
  const { isTestnet } = useEnvironment();
  return isTestnet ? reservesApi.testnet : reservesApi.mainnet;
}

/** Rejects when anything but JSON comes. `path` takes the place of any path in the address of the service. */
export const fetchReserves = (api: string, path: string): Promise<unknown> =>
  fetchWithin(new URL(path, api).href, TIMEOUT_MS, async (response) => {
    if (!response.ok) throw new Error(`The service of the reserves answered ${response.status}`);
    return response.json();
  });
