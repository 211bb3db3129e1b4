/*
 * Holds the chosen currency and connects the fund's data to its view. The total and the history
 * come from separate hooks, and the refresh button waits for both to reload.
 */
import { useState } from 'react';
import { useRefreshButton } from '../../design-system/header/useRefreshButton';
import { Screen } from '../../design-system/screen/Screen';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { InsuranceFund } from './InsuranceFund';
import { useInsuranceFundBalance } from './useInsuranceFundBalance';
import { useInsuranceFundData } from './useInsuranceFundData';

export function InsuranceFundWrapper() {
  const [currency, setCurrency] = useState('BTC');
  const { totalBalance, onRefreshBalance } = useInsuranceFundBalance();
  const history = useInsuranceFundData(currency);
  const { rows, loadMore, refresh } = history;

  const isEmpty = !rows.length;
  // Loads the first page, and does so again when a change of currency leaves no rows. The
  // dependency is the flag and not the rows, so further pages don't trigger it.
  useIsomorphicEffect(() => {
    if (isEmpty) void loadMore();
  }, [isEmpty, loadMore]);
  useRefreshButton(() => Promise.all([onRefreshBalance(), refresh()]));

  return (
    <Screen>
      <InsuranceFund totalBalance={totalBalance} history={history} currency={currency} setCurrency={setCurrency} />
    </Screen>
  );
}
