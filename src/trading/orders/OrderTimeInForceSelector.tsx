/*
 * Offers the four times in force in a bottom sheet and reports the chosen one through `onChange`.
 */
import { memo } from 'react';
import type { TimeInForce } from '../../api-client/types/orders';
import { BottomSheetSelect, type BottomSheetSelectProps } from '../../design-system/select/BottomSheetSelect';
import { t } from '../../i18n/translate';

/**
 * Builds the list on each call, so the texts are translated at render time and not when the module
 * loads. `satisfies` checks each `value` against `TimeInForce` yet keeps the narrower type of the
 * list.
 */
export function useOrderTimeInForceOptions() {
  return [
    {
      value: 'good_til_cancelled',
      shortLabel: t('orderForm.timeInForce.gtc'),
      label: t('orderForm.timeInForce.gtcTitle'),
      description: t('orderForm.timeInForce.gtcDescription'),
    },
    {
      value: 'good_til_day',
      shortLabel: t('orderForm.timeInForce.gtd'),
      label: t('orderForm.timeInForce.gtdTitle'),
      description: t('orderForm.timeInForce.gtdDescription'),
    },
    {
      value: 'immediate_or_cancel',
      shortLabel: t('orderForm.timeInForce.ioc'),
      label: t('orderForm.timeInForce.iocTitle'),
      description: t('orderForm.timeInForce.iocDescription'),
    },
    {
      value: 'fill_or_kill',
      shortLabel: t('orderForm.timeInForce.fok'),
      label: t('orderForm.timeInForce.fokTitle'),
      description: t('orderForm.timeInForce.fokDescription'),
    },
  ] satisfies { value: TimeInForce; [text: string]: string }[];
}

/**
 * The omitted props are set by the selector itself; `value` goes by the name `orderTimeInForce`
 * here.
 */
type Props = Omit<BottomSheetSelectProps<TimeInForce>, 'options' | 'multiselect' | 'value' | 'onChange'> & {
  orderTimeInForce: TimeInForce;
  onChange: (timeInForce: TimeInForce) => void;
};

/**
 * `memo` skips a render only while all props are identical, so pass a stable `onChange`. Callers
 * can override `size` and `title`, which stand before the spread, but not the options.
 */
export const OrderTimeInForceSelector = memo(({ orderTimeInForce, onChange, ...props }: Props) => (
  <BottomSheetSelect
    size="xsmall"
    title={t('orderForm.timeInForce.drawerTitle')}
    {...props}
    options={useOrderTimeInForceOptions()}
    value={orderTimeInForce}
    onChange={onChange}
  />
));
