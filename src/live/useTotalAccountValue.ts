import { useAppSelector } from '../store/hooks';
import { currencySymbolsSelector } from '../store/selectors/inventorySelectors';
import { portfolioSelector } from '../store/selectors/orderSelectors';
import { usePriceIndexes } from './usePriceIndexes';

/**
 * The user's total equity in dollars. Undefined while a balance is unknown, or while no price is known. A currency
 * without a price adds nothing yet.
 */
export function useTotalAccountValue(): number | undefined {
  const portfolio = useAppSelector(portfolioSelector);
  const currencies = useAppSelector(currencySymbolsSelector);
  const prices = usePriceIndexes(currencies);

  if (!portfolio || Object.keys(prices).length === 0) return undefined;
  let total = 0;
  for (const currency of currencies) {
    const equity = portfolio[currency.toUpperCase()]?.equity;
    if (equity === undefined) return undefined;
    total += equity * (prices[currency.toLowerCase()] ?? 0);
  }
  return total;
}
