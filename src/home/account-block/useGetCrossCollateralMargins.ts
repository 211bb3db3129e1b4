import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { marginPercent } from './marginPercent';
import type { Margins } from './useGetMargins';

/** How much of all funds the margins of the whole account take, in percent. */
export function useGetCrossCollateralMargins(): Margins {
  return useAppSelector((state) => {
    // The exchange tells of the whole account in the entry of BTC
    const record = portfolioForCurrencySelector(state, 'BTC');
    return {
      initialMargin: marginPercent(record?.total_initial_margin_usd, record?.total_margin_balance_usd),
      maintenanceMargin: marginPercent(record?.total_maintenance_margin_usd, record?.total_margin_balance_usd),
    };
  });
}
