import { t } from '../../i18n/translate';
import { type OrderTypeOption, useFuturesOrderTypeOptions } from './useFuturesOrderTypeOptions';

/** The types for futures. Take orders have their own descriptions, as there is no position that they could close. */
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
