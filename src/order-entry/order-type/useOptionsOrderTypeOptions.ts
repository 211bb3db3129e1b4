/*
 * Lists the order types for options, leaving out market limit unless its feature toggle is on. The
 * options selector then filters the list further, by whether prices can be converted.
 */
import { useConfig } from '../../config/ConfigContext';
import type { SelectOption } from '../../design-system/select/SelectOption';
import { t } from '../../i18n/translate';
import type { OptionOrderType } from '../form-state/OptionOrderType';

export function useOptionsOrderTypeOptions(): SelectOption<OptionOrderType>[] {
  const { isMarketLimitEnabled } = useConfig().featureToggles;
  const options: SelectOption<OptionOrderType>[] = [
    {
      value: 'limit',
      label: t('orderForm.orderType.limit'),
      description: t('orderForm.orderType.limitOrder.newDescription'),
    },
    {
      value: 'usd',
      label: t('orderForm.orderType.usd'),
      description: t('orderForm.orderType.usd.newDescription'),
    },
    {
      value: 'implv',
      label: t('orderForm.orderType.impliedVolatility'),
      description: t('orderForm.orderType.implvOrder.newDescription'),
    },
    {
      value: 'market_limit',
      label: t('orderForm.orderType.marketLimit'),
      description: t('orderForm.orderType.marketLimit.newDescription'),
    },
  ];
  // The length changes with the toggle, from 3 to 4, and the selector's effect depends on it: a
  // stored market limit can still be restored when the toggle arrives late.
  return options.filter(({ value }) => value !== 'market_limit' || isMarketLimitEnabled);
}
