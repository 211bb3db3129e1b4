import { useMemo } from 'react';
import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { type MarginShares, marginShares } from './marginShares';

/** How much of all funds the margins of the whole account take. */
export function useGetCrossCollateralMargins(): MarginShares {
  const margins = useAppSelector((state) => {
    // The exchange tells of the whole account in the entry of BTC
    const record = portfolioForCurrencySelector(state, 'BTC');
    return {
      initial: record?.total_initial_margin_usd,
      maintenance: record?.total_maintenance_margin_usd,
      base: record?.total_margin_balance_usd,
    };
  });
  return useMemo(() => marginShares(margins), [margins]);
}
