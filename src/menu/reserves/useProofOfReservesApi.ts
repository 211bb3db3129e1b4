import { fetchWithin } from '../../api-client/connection/fetchJson';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';

const TIMEOUT_MS = 15_000;

/** The address of the service that publishes the exchange's liabilities and reserves. */
export function useProofOfReservesApi(): string {
  const { reservesApi } = useConfig();
  const { isTestnet } = useEnvironment();
  return isTestnet ? reservesApi.testnet : reservesApi.mainnet;
}

/** Rejects unless the answer is JSON. `path` replaces any path in `api`. */
export const fetchReserves = (api: string, path: string): Promise<unknown> =>
  fetchWithin(new URL(path, api).href, TIMEOUT_MS, async (response) => {
    if (!response.ok) throw new Error(`The service of the reserves answered ${response.status}`);
    return response.json();
  });
