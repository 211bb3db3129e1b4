import type { OrderTrigger } from '../../api-client/types/orders.ts';
import { Input, type InputProps } from '../../design-system/inputs/Input';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { signedNumberKeyboard } from '../../platform/keyboard/signedNumberKeyboard';
import { getPriceTexts } from '../../trading/orders/getPriceTexts';
import type { PriceType } from '../../trading/orders/PriceType';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';
import { useOrderTriggerOptions } from '../../trading/orders/useOrderTriggerOptions';
import { PRICE_MAX_LENGTH, usePrice } from '../../trading/orders/usePrice';

interface EditPriceInputProps extends Pick<InputProps, 'label' | 'testID'> {
  instrumentName: string;
  priceType: PriceType;
  /** NaN for an unfinished text */
  orderPrice: number | undefined;
  onChangeOrderPrice: (price: number) => void;
  /** For the types "trigger" and "offset" */
  orderTrigger?: OrderTrigger;
}

/** A price of an order that is there already. */
export function EditPriceInput({
  instrumentName,
  priceType,
  orderPrice,
  onChangeOrderPrice,
  orderTrigger,
  ...props
}: EditPriceInputProps) {
  const { stringPrice, onChange, onBlur, quoteCurrency, mayBeNegative } = usePrice({
    type: priceType,
    instrumentName,
    price: orderPrice,
    changePrice: onChangeOrderPrice,
  });
  const { value, onChangeValue } = useFormatNumber(stringPrice, onChange);
  const { id, label: placeholder, infoText, unit } = getPriceTexts(priceType, quoteCurrency ?? '');
  const triggers = useOrderTriggerOptions(instrumentName);
  const trigger = triggers.find((option) => option.value === orderTrigger) ?? triggers[0];
  const isTriggerField = priceType === 'trigger' || priceType === 'offset';

  return (
    <>
      <Input
        {...props}
        value={value}
        placeholder={placeholder}
        maxLength={PRICE_MAX_LENGTH}
        keyboardType={mayBeNegative ? signedNumberKeyboard : 'decimal-pad'}
        inputAccessoryViewID={id}
        onChangeText={onChangeValue}
        onBlur={onBlur}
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
