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
 * The value of the insurance fund in US dollars. It follows the prices until every coin in the fund has one, and then
 * stays the same until the next refresh.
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

  const [kept, keep] = useState({ balances: NONE, total: 0 });
  const known = balances.filter(({ currency }) => prices[currency] !== undefined);
  const total = known.reduce((sum, { currency, balance }) => sum + balance * (prices[currency] ?? 0), 0);
  if (kept.balances !== balances && known.length === balances.length) keep({ balances, total });

  // Keeps the total when the user returns to the screen
  const isMissing = !kept.total;
  useIsomorphicEffect(() => {
    if (isMissing) void reload();
  }, [isMissing, reload]);

  const shown = kept.balances === balances ? kept.total : total;
  return { totalBalance: shown || undefined, onRefreshBalance: reload };
}
