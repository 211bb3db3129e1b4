import { useEnvironment } from '../../config/EnvironmentContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { useAppSelector } from '../../store/hooks';
import { currenciesSelector } from '../../store/selectors/inventorySelectors';
import { fetchReserves, useProofOfReservesApi } from './useProofOfReservesApi';

/** What the exchange owes its clients in a currency, at one moment. */
export type LiabilitySnapshotRecord = {
  /** In any case */
  currency: string;
  /** Of all clients */
  total: number;
  /** Date and time of the snapshot */
  seed: string;
  /** Address of the file with the clients' entries */
  url: string;
};

const NONE: LiabilitySnapshotRecord[] = [];
/** Kept only on the test network */
const RETIRED = ['EURR', 'MATIC', 'ETHW'];

/** The latest snapshot of each currency that the app shows, dollars last. */
export function useSnapshots() {
  const api = useProofOfReservesApi();
  const { isTestnet } = useEnvironment();
  const currencies = useAppSelector(currenciesSelector);

  const { value, status, reload } = useLoaded(
    async () => {
      const answer = await fetchReserves(api, '/v1/snapshots');
      if (!Array.isArray(answer)) throw new Error('No list of snapshots came');
      const codes = Object.keys(currencies)
        .sort()
        .filter((code) => isTestnet || !RETIRED.includes(code));
      return [...new Set([...codes, 'USD'])].flatMap((code) => {
        const snapshot = answer.find((element) => String(element?.currency).toUpperCase() === code);
        return snapshot ? [snapshot as LiabilitySnapshotRecord] : [];
      });
    },
    [api, isTestnet, currencies],
    { failure: 'The snapshots of the reserves were not loaded', belongsTo: [api] },
  );
  useIsomorphicEffect(() => void reload(), [reload]);

  return { snapshots: value ?? NONE, fetchSnapshots: reload, status };
}
