import { useIndexPrice } from '../../live/useIndexPrice';
import { type EquityData, getEquityDataFormatted } from '../../model/numbers/getEquityDataFormatted.ts';
import { useAppSelector } from '../../store/hooks';
import { portfolioSelector } from '../../store/selectors/orderSelectors';

/** The user's figures in a currency. `updateInterval` (ms) is how often its price may change. */
export function useEquityDataFormatted(currency: string, updateInterval = 300): EquityData {
  const indexPrice = useIndexPrice({ currency }, { updateInterval });
  return useAppSelector((state) => getEquityDataFormatted(portfolioSelector(state), indexPrice, currency));
}
