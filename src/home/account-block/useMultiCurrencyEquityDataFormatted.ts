import { usePriceIndexes } from '../../live/usePriceIndexes';
import { type EquityData, getEquityDataFormatted } from '../../model/numbers/getEquityDataFormatted';
import { useAppSelector } from '../../store/hooks';
import { portfolioSelector } from '../../store/selectors/orderSelectors';

/** The user's figures by currency, in the given order. Prices are updated at most every `updateInterval` ms. */
export function useMultiCurrencyEquityDataFormatted(
  currencies: readonly string[],
  updateInterval = 300,
): Record<string, EquityData> {
  const portfolio = useAppSelector(portfolioSelector);
  const prices = usePriceIndexes(currencies, updateInterval);
  return Object.fromEntries(
    currencies.map((currency) => [
      currency,
      getEquityDataFormatted(portfolio, prices[currency.toLowerCase()], currency),
    ]),
  );
}
