/*
 * Gathers the parts of a toast in a fixed reading order, where a part that doesn't apply is a
 * falsy value.
 */
import { t } from '../../i18n/translate';
import type { ToastData } from '../../store/toasts/ToastData';

/** All texts of a toast in one line, for screen readers. */
export function readToast(data: ToastData): string {
  const { variant, topText, topSubText, bottomText, listItems = [], orderStatus, isOrderFilled, price, amount } = data;
  const texts = [
    variant === 'system' ? t('toast.system') : topText,
    isOrderFilled && t('toast.orderfilled'),
    topSubText,
    orderStatus && t(`toast.direction.${orderStatus}`),
    price && amount && `${amount} at ${price}`,
    bottomText,
    ...listItems,
  ];
  // Without this filter, missing parts would leave stray commas or a spoken "false".
  return texts.filter(Boolean).join(', ');
}
