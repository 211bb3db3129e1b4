import { useMemo } from 'react';
import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { type MarginShares, marginShares } from './marginShares';

/** The margins of the whole account in percent of its funds. */
export function useGetCrossCollateralMargins(): MarginShares {
  const margins = useAppSelector((state) => {
    // The exchange reports the account's totals in the record of BTC
    const record = portfolioForCurrencySelector(state, 'BTC');
    return {
      initial: record?.total_initial_margin_usd,
      maintenance: record?.total_maintenance_margin_usd,
      base: record?.total_margin_balance_usd,
    };
  });
  return useMemo(() => marginShares(margins), [margins]);
}
