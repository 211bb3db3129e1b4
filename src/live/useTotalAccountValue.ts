import { useAppSelector } from '../store/hooks';
import { currencySymbolsSelector } from '../store/selectors/inventorySelectors';
import { portfolioSelector } from '../store/selectors/orderSelectors';
import { usePriceIndexes } from './usePriceIndexes';

/**
 * The user's total equity in dollars. Undefined while a balance is unknown, or while no price is known. A currency
 * without a price adds nothing yet; with `isStrict`, the value is undefined until all prices are known.
 */
export function useTotalAccountValue(isStrict = false): number | undefined {
  const portfolio = useAppSelector(portfolioSelector);
  const currencies = useAppSelector(currencySymbolsSelector);
  const prices = usePriceIndexes(currencies);

  if (!portfolio || Object.keys(prices).length === 0) return undefined;
  let total = 0;
  for (const currency of currencies) {
    const equity = portfolio[currency.toUpperCase()]?.equity;
    const price = prices[currency.toLowerCase()];
    if (equity === undefined || (isStrict && price === undefined)) return undefined;
    total += equity * (price ?? 0);
  }
  return total;
}
