/*
 * Joins a price field to the bar above the keyboard. The price type decides the texts and how the
 * field behaves, both of which come from usePriceField, and the form keeps the price itself as a
 * number. For trigger and offset prices the right end of the field names the trigger instead of
 * the unit.
 */
import type { OrderTrigger } from '../../api-client/types/orders';
import { Input, type InputProps } from '../../design-system/inputs/Input';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { PriceType } from '../../trading/orders/PriceType';
import { useOrderTriggerOptions } from '../../trading/orders/useOrderTriggerOptions';
import { usePriceField } from '../../trading/orders/usePriceField';

interface EditPriceInputProps extends Pick<InputProps, 'label' | 'testID'> {
  instrumentName: string;
  priceType: PriceType;
  /** NaN for an unfinished text */
  orderPrice: number | undefined;
  onChangeOrderPrice: (price: number) => void;
  /** For the types "trigger" and "offset" */
  orderTrigger?: OrderTrigger;
}

/** A price field for editing an order. */
export function EditPriceInput({
  instrumentName,
  priceType,
  orderPrice,
  onChangeOrderPrice,
  orderTrigger,
  ...props
}: EditPriceInputProps) {
  const { field, texts } = usePriceField({
    type: priceType,
    instrumentName,
    price: orderPrice,
    changePrice: onChangeOrderPrice,
  });
  // The label from the hook serves as the placeholder, because the field's own label comes from
  // the caller through the props.
  const { id, label: placeholder, infoText, unit } = texts;
  const triggers = useOrderTriggerOptions(instrumentName);
  // Falls back to the first option if the order has no trigger or one that isn't offered for this
  // instrument.
  const trigger = triggers.find((option) => option.value === orderTrigger) ?? triggers[0];
  const isTriggerField = priceType === 'trigger' || priceType === 'offset';

  // The hook's field props come after the caller's, so they win if both set the same one.
  return (
    <>
      <Input
        {...props}
        {...field}
        placeholder={placeholder}
        inputAccessoryViewID={id}
        rightElement={
          <Typography variant="body3SemiBold" color={theme.color.lightGray[200]}>
            {isTriggerField ? trigger?.shortLabel : unit}
          </Typography>
        }
      />
      <InputAccessoryView id={id} infoText={infoText} actionText={t('orderForm.priceInput.actionText')} />
    </>
  );
}
