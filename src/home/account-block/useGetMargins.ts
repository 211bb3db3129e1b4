/*
 * Reads one currency's margins from the store and leaves the division to marginShares.
 */
import { useMemo } from 'react';
import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { type MarginShares, marginShares } from './marginShares';

/** The margins of a currency in percent of its funds. */
export function useGetMargins(currency: string): MarginShares {
  const margins = useAppSelector((state) => {
    const record = portfolioForCurrencySelector(state, currency);
    // Portfolio margining measures against equity: 1 on an equity of 20 gives 5%. Without a record
    // all three are undefined and both shares become 0.
    return {
      initial: record?.initial_margin,
      maintenance: record?.maintenance_margin,
      base: record?.portfolio_margining_enabled ? record.equity : record?.margin_balance,
    };
  });
  return useMemo(() => marginShares(margins), [margins]);
}
