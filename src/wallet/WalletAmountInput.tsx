/*
 * A controlled amount field with the available balance above it and a "max" button inside it. The
 * parent owns the amount as plain text: typing passes through `useFormatNumber`, which turns that
 * text into the displayed value and reports entries to `setAmount`. Leaving the field sends a
 * tidied amount the same way, while "max" only calls the parent, which has to set the amount
 * itself.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Input } from '../design-system/inputs/Input';
import { HStack } from '../design-system/layout/HStack';
import { Numbergraphy } from '../design-system/numbers/Numbergraphy';
import { Pressable } from '../design-system/press/Pressable';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { getCurrencySettings } from '../model/currencies/currencySettings';
import { useAppSelector } from '../store/hooks';
import { portfolioForCurrencySelector } from '../store/selectors/orderSelectors';
import { useFormatNumber } from '../trading/orders/useFormatNumber';
import { tidyAmount } from './amountText';

type WalletAmountInputProps = {
  currency: string;
  /**
   * The plain text, not the formatted display value. Tidying on blur starts from this one.
   */
  amount: string;
  /** Called with the plain number that the user typed; `readAmount` checks it. Returns false if it is refused. */
  setAmount: (entry: string, isPasted?: boolean) => unknown;
  onSetMaxAmount: () => void;
  /**
   * Hides only the balance; the "max" button stays.
   */
  hideAvailable?: boolean;
  inputAccessoryViewId?: string;
  /**
   * Reaches the outer View through the rest props, so it styles header and field together.
   */
  style?: StyleProp<ViewStyle>;
};

/** The amount of a withdrawal or transfer, with a "max" button. */
export function WalletAmountInput({
  currency,
  amount,
  setAmount,
  onSetMaxAmount,
  hideAvailable,
  inputAccessoryViewId,
  ...props
}: WalletAmountInputProps) {
  // Undefined when the store has no portfolio for this currency. The currency's code is then left
  // out after the number, while a balance of 0 still shows it.
  const available = useAppSelector(
    (state) => portfolioForCurrencySelector(state, currency)?.available_withdrawal_funds,
  );
  // `value` is for display only. Passing it back to `setAmount` in place of `amount` would feed
  // formatting into the plain number.
  const { value, onChangeValue } = useFormatNumber(amount, setAmount);
  return (
    <View {...props}>
      <HStack justifyContent="space-between" style={styles.header}>
        <Typography variant="body1SemiBold">{t('WalletAmountInput.amount')}</Typography>
        {!hideAvailable && (
          <HStack testID="amount.available">
            <Typography color={theme.color.lightGray[80]}>{`${t('WalletAmountInput.available')}: `}</Typography>
            <Numbergraphy
              value={available}
              decimals={getCurrencySettings(currency).decimals.transfers}
              suffix={available === undefined ? '' : ` ${currency}`}
            />
          </HStack>
        )}
      </HStack>
      <Input
        value={value}
        onChangeText={onChangeValue}
        onBlur={() => setAmount(tidyAmount(amount))}
        keyboardType="decimal-pad"
        placeholder="0.00000000"
        inputAccessoryViewID={inputAccessoryViewId}
        accessibilityLabel={t('WalletAmountInput.amount').trim()}
        style={styles.digits}
        testID="amount"
        rightElement={
          <HStack space={1}>
            <Typography color={theme.color.lightGray[80]}>{currency}</Typography>
            <Pressable role="button" biggerHitbox touchHeight={40} onPress={onSetMaxAmount} testID="amount.max">
              <Typography variant="body1SemiBold" color={theme.color.primary[200]}>
                {t('WithdrawAmountInput.max')}
              </Typography>
            </Pressable>
          </HStack>
        }
      />
    </View>
  );
}

/**
 * Takes just the font family from the bold variant, so the input keeps its own size and line
 * height.
 */
const styles = StyleSheet.create({
  header: { marginBottom: 4 },
  digits: { fontFamily: theme.fonts.body1Bold.fontFamily },
});
