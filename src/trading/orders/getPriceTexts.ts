/*
 * Maps each kind of price to the input id, label, help text and unit of its field.
 */
import { t } from '../../i18n/translate';
import type { PriceType } from './PriceType';

/** The texts of a price field, and the `id` of its input. */
export function getPriceTexts(priceType: PriceType, quoteCurrency: string) {
  // Covers every `PriceType` without a default. A new member needs its own case, or the function
  // returns undefined for it.
  switch (priceType) {
    case 'limit':
      return {
        id: 'orderForm.limitPrice',
        label: t('orderForm.priceInput.limitPrice.placeholder'),
        infoText: t('orderForm.priceInput.limitPrice.infoText', { quoteCurrency }),
        unit: quoteCurrency,
      };
    // Implied volatility and dollar prices have fixed units, so `quoteCurrency` plays no part in
    // these two cases.
    case 'implv':
      return { id: 'orderForm.implv', label: '%', infoText: t('orderForm.priceInput.implv.infoText'), unit: 'IV (%)' };
    case 'usd':
      return {
        id: 'orderForm.usd',
        label: t('orderForm.priceInput.usd.price'),
        infoText: t('orderForm.priceInput.usd.infoText'),
        unit: 'USD',
      };
    case 'trigger':
      return {
        id: 'orderForm.triggerPrice',
        label: t('orderForm.priceInput.triggerPrice.placeholder'),
        infoText: t('orderForm.priceInput.triggerPrice.infoText', { quoteCurrency }),
        unit: quoteCurrency,
      };
    // The id says `triggerOffset` although the type is `offset`; code that looks up the input must
    // use the id.
    case 'offset':
      return {
        id: 'orderForm.triggerOffset',
        label: t('orderForm.priceInput.triggerOffset.placeholder'),
        infoText: t('orderForm.priceInput.triggerOffset.infoText', { quoteCurrency }),
        unit: quoteCurrency,
      };
  }
}
