import { usePriceIndexes } from '../../live/usePriceIndexes';
import { type EquityData, getEquityDataFormatted } from '../../model/numbers/getEquityDataFormatted';
import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';

/** The user's balances in a currency, formatted. Its price updates at most once per `updateInterval` (ms). */
export function useEquityDataFormatted(currency: string, updateInterval = 300): EquityData {
  const prices = usePriceIndexes([currency], updateInterval);
  const record = useAppSelector((state) => portfolioForCurrencySelector(state, currency));
  return getEquityDataFormatted(record && { [currency]: record }, prices[currency.toLowerCase()], currency);
}
