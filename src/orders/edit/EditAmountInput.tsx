/*
 * Joins an amount field to the bar above the keyboard and translates between the number that the
 * form holds and the text that the user sees. The text passes through two hooks: useAmounts links
 * the number to a plain text, and useFormatNumber links that text to the one in the field. A
 * change by the user takes the same path backwards and ends in changeOrderAmount.
 */
import { useId } from 'react';
import { Input, type InputProps } from '../../design-system/inputs/Input';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { useAmounts } from '../../trading/orders/useAmounts';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';

interface EditAmountInputProps extends Pick<InputProps, 'label' | 'testID'> {
  instrumentName: string;
  /** In contracts for instruments that are traded in them. NaN for an unfinished text */
  orderAmount: number | undefined;
  changeOrderAmount: (amount: number) => void;
}

/** An amount field for editing an order. */
export function EditAmountInput({ instrumentName, orderAmount, changeOrderAmount, ...props }: EditAmountInputProps) {
  const { stringAmount, onChangeStringAmount, onBlur } = useAmounts({
    instrumentName,
    amount: orderAmount,
    changeAmount: changeOrderAmount,
  });
  const { value, onChangeValue } = useFormatNumber(stringAmount, onChangeStringAmount);
  // The empty object stands in for a name that can't be split, so the field still renders.
  const { sizeUnit } = getPriceAndSizeInfo(ZolvantTypes.splitInstrument(instrumentName) ?? {});
  // Links the field to its accessory bar. It has to be unique, because a form can show several
  // amount fields at once.
  const id = useId();
  return (
    <>
      <Input
        {...props}
        value={value}
        placeholder="Amount"
        keyboardType="decimal-pad"
        inputAccessoryViewID={id}
        onChangeText={onChangeValue}
        onBlur={onBlur}
        rightElement={
          <Typography variant="body3SemiBold" color={theme.color.lightGray[200]}>
            {sizeUnit}
          </Typography>
        }
      />
      <InputAccessoryView
        id={id}
        infoText={`${t('OpenOrderEdit.amount')}${sizeUnit && ` (${sizeUnit})`}`}
        actionText={t('OpenOrderEdit.done')}
      />
    </>
  );
}
