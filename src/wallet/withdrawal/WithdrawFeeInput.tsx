/*
 * Shows the withdrawal fee in a read-only input, with the currency and a button for the priority
 * on its right. It keeps no state: a press on the priority calls changePriority, and the caller
 * then passes in the new priority and fee.
 */
import { StyleSheet } from 'react-native';
import { Input } from '../../design-system/inputs/Input';
import { HStack } from '../../design-system/layout/HStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { toFixedAndRound } from '../../model/numbers/decimalArithmetic';

type WithdrawFeeInputProps = {
  currency: string;
  /** Undefined if the currency has no priorities to choose from. */
  priority?: string;
  /** Switches to the next priority. */
  changePriority: () => void;
  /** Undefined until it is known. */
  fee?: number;
};

export function WithdrawFeeInput({ currency, priority, changePriority, fee }: WithdrawFeeInputProps) {
  const { transfers } = getCurrencySettings(currency).decimals;
  // Only an undefined fee empties the field and lets the placeholder through; a fee of 0 is
  // written out as a number. Without a priority the whole right side is left out, the currency
  // included.
  return (
    <Input
      label={t('WithdrawFeeInput.transactionFee')}
      value={fee === undefined ? '' : toFixedAndRound(fee, transfers)}
      editable={false}
      placeholder="0.00000000"
      style={styles.digits}
      testID="fee"
      rightElement={
        priority && (
          <HStack space={1}>
            <Typography color={theme.color.lightGray[80]}>{currency}</Typography>
            <Pressable role="button" biggerHitbox touchHeight={40} onPress={changePriority} testID="fee.priority">
              <Typography variant="body1SemiBold" color={theme.color.primary[200]} style={styles.priority}>
                {priority}
              </Typography>
            </Pressable>
          </HStack>
        )
      }
    />
  );
}

/**
 * Capitalising in the style changes only how a priority's name looks, not the value that is passed
 * around.
 */
const styles = StyleSheet.create({
  digits: { fontFamily: theme.fonts.body1Bold.fontFamily },
  priority: { textTransform: 'capitalize' },
});
