import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { marginPercent } from './marginPercent';

export type Margins = { initialMargin: number; maintenanceMargin: number };

/** How much of a currency's funds its margins take, in percent. */
export function useGetMargins(currency: string): Margins {
  return useAppSelector((state) => {
    const record = portfolioForCurrencySelector(state, currency);
    const base = record?.portfolio_margining_enabled ? record.equity : record?.margin_balance;
    return {
      initialMargin: marginPercent(record?.initial_margin, base),
      maintenanceMargin: marginPercent(record?.maintenance_margin, base),
    };
  });
}
