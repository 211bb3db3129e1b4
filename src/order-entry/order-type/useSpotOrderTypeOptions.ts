import { t } from '../../i18n/translate';
import { type OrderTypeOption, useFuturesOrderTypeOptions } from './useFuturesOrderTypeOptions';

/** As for futures, but there is no position that a take order could close. */
export function useSpotOrderTypeOptions(): OrderTypeOption[] {
  const descriptions: Partial<Record<string, string>> = {
    take_limit: t('orderForm.orderType.spot.takeLimit.description'),
    take_market: t('orderForm.orderType.takeMarket.spot.description'),
  };
  return useFuturesOrderTypeOptions().map((option) => ({
    ...option,
    description: descriptions[option.value] ?? option.description,
  }));
}
