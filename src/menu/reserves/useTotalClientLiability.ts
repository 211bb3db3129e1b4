/*
 * Joins the snapshots with the balances and prices of the reserves into one record per currency.
 * The hook loads the reserves itself, while the snapshots come from the caller. The join happens
 * during rendering, so new snapshots need no new request.
 */
import { useMemo } from 'react';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { fetchReserves, useProofOfReservesApi } from './useProofOfReservesApi';
import type { LiabilitySnapshotRecord } from './useSnapshots';

export type ClientLiabilityRecord = {
  currency: string;
  /** What the exchange owes its clients */
  liability: number;
  /** The balance of the exchange's own wallets; undefined if others hold the funds */
  balance?: number;
  /** In US dollars */
  indexPrice?: number;
};

/**
 * Leaves the figures unknown, since the answer is cast and not checked.
 */
type Reserves = { balances: Record<string, unknown>; prices: Record<string, { index_price?: unknown } | undefined> };

/**
 * Does not convert: a numeric string, null or NaN gives undefined, so it counts as missing and not
 * as 0.
 */
const readNumber = (value: unknown) => (Number.isFinite(value) ? (value as number) : undefined);

/** The exchange's liabilities and reserves by currency. */
export function useTotalClientLiability(snapshots: readonly LiabilitySnapshotRecord[]) {
  const api = useProofOfReservesApi();
  const { value, status, reload } = useLoaded(
    async () => {
      // If either request fails, the load fails as a whole, so balances never come without their
      // prices.
      const [balances, prices] = await Promise.all([
        fetchReserves(api, '/v1/balances'),
        fetchReserves(api, '/v1/balances/index-prices'),
      ]);
      // An answer of null becomes an empty object, so that the lookups below find nothing instead
      // of throwing.
      return { balances: balances ?? {}, prices: prices ?? {} } as Reserves;
    },
    [api],
    { failure: 'The balances of the reserves were not loaded' },
  );
  useIsomorphicEffect(() => void reload(), [reload]);

  // Looks up the currency as the snapshot writes it and changes the case just for the result: btc
  // reads balances.btc and prices.btc_usd, and becomes BTC. The list is empty until the reserves
  // are loaded.
  const totalClientLiability = useMemo(
    () =>
      value
        ? snapshots.map(
            ({ currency, total }): ClientLiabilityRecord => ({
              currency: currency.toUpperCase(),
              liability: total,
              balance: readNumber(value.balances[currency]),
              indexPrice: readNumber(value.prices[`${currency}_usd`]?.index_price),
            }),
          )
        : [],
    [snapshots, value],
  );

  return {
    totalClientLiability,
    getTotalClientLiability: reload,
    status,
  };
}
