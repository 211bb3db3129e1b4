/*
 * Lets the user enter how much of a position to close and keeps the result within the position's
 * size. Text passes through two hooks: `useFormatNumber` handles what the field shows, and
 * `useAmounts` turns accepted text into the form's `amount`. Too large a number is treated by its
 * source: a pasted one is refused at once, a typed one is cut when the field loses focus.
 */
import { StyleSheet } from 'react-native';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { isAmountInContracts } from '../../model/numbers/contracts';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { formatNumber } from '../../model/numbers/formatNumber';
import { useAmounts } from '../../trading/orders/useAmounts';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';
import { PositionCloseInput } from './PositionCloseInput';
import type { usePositionCloseLimit } from './usePositionCloseLimit';

/**
 * Serves as the test ID and also ties the field to its accessory view, so both have to use the
 * same value.
 */
const ID = 'positionCloseLimit.amount';

type Form = ReturnType<typeof usePositionCloseLimit>;
type Props = Pick<Form, 'instrumentName' | 'amount' | 'setOrderAmount' | 'orderAmount'> & {
  setIsFocused: (isFocused: boolean) => void;
};

/** How much of the position to close, beside the size of the whole position. */
export function PositionCloseAmountInput(props: Props) {
  // The names are easy to confuse: `amount` is what will be closed and is changed by
  // `setOrderAmount`, while `orderAmount` is the size of the whole position.
  const { instrumentName, amount, setOrderAmount, orderAmount, setIsFocused } = props;
  const { stringAmount, stringAmountCurrency, onChangeStringAmount, onBlur } = useAmounts({
    instrumentName,
    amount,
    changeAmount: setOrderAmount,
  });
  // The size is negative for a short position, but the entered amount is compared without a sign:
  // -10 allows up to 10.
  const wholeAmount = Math.abs(orderAmount);
  const { value, onChangeValue } = useFormatNumber(stringAmount, (text, isPasted) => {
    // Leaving the field would cut it: a pasted "1,125", which may stand for 1.125, must not close the whole position
    if (isPasted && Number(text) > wholeAmount) return false;
    // Typed text may exceed the position for now, as cutting it during typing would disturb the
    // input.
    return onChangeStringAmount(text);
  });
  // Contracts are named in the label, so the field then shows no currency beside the number.
  const isInContracts = isAmountInContracts({ instrument: instrumentName });
  // On leaving the field with 25 entered for a position of 10, the amount becomes 10. Any amount
  // within the size goes to the `onBlur` of `useAmounts` instead.
  return (
    <>
      <PositionCloseInput
        setIsFocused={setIsFocused}
        testID={ID}
        label={t(isInContracts ? 'PositionCloseAmountInput.contracts' : 'PositionCloseAmountInput.amount')}
        titleRightElement={<PositionTag instrumentName={instrumentName} orderAmount={orderAmount} />}
        value={value}
        keyboardType="decimal-pad"
        inputAccessoryViewID={ID}
        onChangeText={onChangeValue}
        onBlur={() => (amount > wholeAmount ? setOrderAmount(wholeAmount) : onBlur())}
        rightElement={!isInContracts && <Typography style={styles.unit}>{stringAmountCurrency}</Typography>}
      />
      <InputAccessoryView
        id={ID}
        infoText={t('PositionCloseAmountInput.accessory.infoText', { stringAmountCurrency })}
        actionText={t('PositionCloseAmountInput.accessory.actionText')}
      />
    </>
  );
}

/**
 * Shows the size with its sign, unlike the limit above, and with the instrument's own number of
 * decimals.
 */
const PositionTag = ({ instrumentName, orderAmount }: Pick<Form, 'instrumentName' | 'orderAmount'>) => (
  <Typography variant="helperTextSemiBold" color={theme.color.primary[200]} style={styles.tag}>
    {`${t('PositionCloseAmountInput.position')} ${formatNumber(orderAmount, getDecimalsAndSteps(instrumentName).sizeDecimals)}`}
  </Typography>
);

const styles = StyleSheet.create({
  unit: { opacity: 0.5 },
  tag: { backgroundColor: theme.color.darkGray[60], borderRadius: 8, paddingHorizontal: 8, paddingVertical: 2 },
});
