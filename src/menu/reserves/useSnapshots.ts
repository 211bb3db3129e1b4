import { useEnvironment } from '../../config/EnvironmentContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { useAppSelector } from '../../store/hooks';
import { currenciesSelector } from '../../store/selectors/inventorySelectors';
import { fetchReserves, useProofOfReservesApi } from './useProofOfReservesApi';

/** The exchange's total liability to its clients in one currency at one moment. */
export type LiabilitySnapshotRecord = {
  /** In upper or lower case */
  currency: string;
  /** The sum over all clients */
  total: number;
  /** The snapshot's date and time */
  seed: string;
  /** The address of the file with all clients' balances */
  url: string;
};

const NONE: LiabilitySnapshotRecord[] = [];
/** Currencies that are still listed on the test network only */
const RETIRED = ['EURR', 'MATIC', 'ETHW'];

/** The latest snapshot of each listed currency, US dollars last. */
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
