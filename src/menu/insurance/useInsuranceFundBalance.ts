import { useState } from 'react';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { usePriceIndexes } from '../../live/usePriceIndexes';
import { useAppSelector } from '../../store/hooks';
import { settlementCurrencySymbolsSelector } from '../../store/selectors/inventorySelectors';

type Balance = { currency: string; balance: number };

const NONE: Balance[] = [];
const PRICES_MS = 1000;

/**
 * What the insurance fund is worth in dollars. The total follows the prices only until every coin that the fund holds
 * has one; then it stays until the next refresh.
 */
export function useInsuranceFundBalance() {
  const currencies = useAppSelector(settlementCurrencySymbolsSelector);
  const prices = usePriceIndexes(currencies, PRICES_MS);
  const { value: balances = NONE, reload } = useLoaded(
    async (client) => {
      const latest = async (currency: string): Promise<Balance> => {
        const { data } = await client.getInsuranceData({ currency, count: 1, offset: 0 });
        return { currency: currency.toLowerCase(), balance: data?.[0]?.balance ?? 0 };
      };
      return (await Promise.all(currencies.map(latest))).filter(({ balance }) => balance);
    },
    [currencies],
    { failure: 'The balances of the insurance fund were not loaded' },
  );

  const [held, hold] = useState({ balances: NONE, total: 0 });
  const known = balances.filter(({ currency }) => prices[currency] !== undefined);
  const total = known.reduce((sum, { currency, balance }) => sum + balance * (prices[currency] ?? 0), 0);
  if (held.balances !== balances && known.length === balances.length) hold({ balances, total });

  // Whoever comes back to the screen finds the total that was there
  const isMissing = !held.total;
  useIsomorphicEffect(() => {
    if (isMissing) void reload();
  }, [isMissing, reload]);

  const shown = held.balances === balances ? held.total : total;
  return { totalBalance: shown || undefined, onRefreshBalance: reload };
}
