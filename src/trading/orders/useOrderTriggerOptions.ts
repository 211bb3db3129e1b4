import type { OrderTrigger } from '../../api-client/types/orders';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';

type TriggerOption = { value: OrderTrigger; label: string; shortLabel: string };

/** The prices that can trigger an order. Spot pairs have no mark price. */
export function useOrderTriggerOptions(instrumentName: string): TriggerOption[] {
  const options: TriggerOption[] = [
    { value: 'last_price', label: t('orderForm.trigger.lastPrice'), shortLabel: t('orderForm.trigger.last') },
    { value: 'index_price', label: t('orderForm.trigger.indexPrice'), shortLabel: t('orderForm.trigger.index') },
    { value: 'mark_price', label: t('orderForm.trigger.markPrice'), shortLabel: t('orderForm.trigger.mark') },
  ];
  return ZolvantTypes.isSpotInstrument(instrumentName)
    ? options.filter(({ value }) => value !== 'mark_price')
    : options;
}
