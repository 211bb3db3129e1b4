import { memo } from 'react';
import { t } from '../../i18n/translate';
import { OrderTypeSelector, type OrderTypeSelectorProps } from './OrderTypeSelector';
import { type OrderTypeOption, useFuturesOrderTypeOptions } from './useFuturesOrderTypeOptions';

export const SpotOrderTypeSelector = memo((props: OrderTypeSelectorProps) => (
  <OrderTypeSelector {...props} options={useSpotOrderTypeOptions()} settingName="spotOrderType" />
));

/**
 * The types for futures, but with other descriptions of take orders: a spot pair has no position that they could close.
 */
function useSpotOrderTypeOptions(): OrderTypeOption[] {
  const descriptions: Partial<Record<string, string>> = {
    take_limit: t('orderForm.orderType.spot.takeLimit.description'),
    take_market: t('orderForm.orderType.takeMarket.spot.description'),
  };
  return useFuturesOrderTypeOptions().map((option) => ({
    ...option,
    description: descriptions[option.value] ?? option.description,
  }));
}
