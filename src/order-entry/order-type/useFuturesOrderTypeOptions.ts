/*
 * Builds the order types that futures forms offer, with translated texts. Spot forms take the same
 * list and swap the descriptions of the two take orders by their value. The selector also uses the
 * values to decide whether a stored type can be restored, so removing or renaming one makes forms
 * ignore a choice saved under it.
 */
import type { OrderType } from '../../api-client/types/orders';
import type { SelectOption } from '../../design-system/select/SelectOption';
import { t } from '../../i18n/translate';

export type OrderTypeOption = SelectOption<OrderType>;

/**
 * Returns a new array with newly translated texts on each call, so don't rely on its identity. Its
 * length is constant, which lets the selector's restoring effect run just on mounting.
 */
export const useFuturesOrderTypeOptions = (): OrderTypeOption[] => [
  {
    value: 'limit',
    label: t('orderForm.orderType.limit'),
    description: t('orderForm.orderType.limit.description'),
  },
  {
    value: 'market',
    label: t('orderForm.orderType.market'),
    description: t('orderForm.orderType.market.description'),
  },
  {
    value: 'market_limit',
    label: t('orderForm.orderType.marketLimit'),
    description: t('orderForm.orderType.marketLimit.description'),
  },
  {
    value: 'stop_limit',
    label: t('orderForm.orderType.stopLimit.label'),
    shortLabel: t('orderForm.orderType.stopLimit'),
    description: t('orderForm.orderType.stopLimit.description'),
  },
  {
    value: 'stop_market',
    label: t('orderForm.orderType.stopMarket.label'),
    shortLabel: t('orderForm.orderType.stopMarket'),
    description: t('orderForm.orderType.stopMarket.description'),
  },
  {
    value: 'take_limit',
    label: t('orderForm.orderType.takeLimit.label'),
    shortLabel: t('orderForm.orderType.takeLimit'),
    description: t('orderForm.orderType.takeLimit.description'),
  },
  {
    value: 'take_market',
    label: t('orderForm.orderType.takeMarket.label'),
    shortLabel: t('orderForm.orderType.takeMarket'),
    description: t('orderForm.orderType.takeMarket.description'),
  },
  {
    value: 'trailing_stop',
    label: t('orderForm.orderType.trailingStop.label'),
    shortLabel: t('orderForm.orderType.trailingStop'),
    description: t('orderForm.orderType.trailingStop.description'),
  },
];
