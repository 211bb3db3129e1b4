/*
 * Asks the user to confirm a withdrawal that was opened from a mail link, then shows how it ended.
 * useMailedWithdrawals holds the state: asked is the withdrawal in question and result the outcome
 * on display, and these two alone decide which sheet is open. Details lists the recipient and the
 * amounts of the withdrawal asked about.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '../../../design-system/buttons/Button';
import { DelayedButton } from '../../../design-system/buttons/DelayedButton';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { Numbergraphy } from '../../../design-system/numbers/Numbergraphy';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { floatAdd } from '../../../model/numbers/decimalArithmetic';
import { WithdrawalCancelledDrawer, WithdrawalConfirmedDrawer } from '../WithdrawalResultDrawers';
import { type MailedWithdrawal, useMailedWithdrawals } from './useMailedWithdrawals';
import { WithdrawalRecipient } from './WithdrawalRecipient';

/** As a share of the screen's height */
const MIN_HEIGHT = 0.45;

/** Opens when the user follows a link from an e-mail about a withdrawal, on top of any screen. */
export function WithdrawConfirmationDrawer() {
  // Comes from a hook, so the minimum follows a rotated or resized window: a height of 800 gives
  // 360.
  const { height } = useWindowDimensions();
  // While isSending is true both buttons are disabled, so a second press can't send another answer
  // or close the question.
  const { asked, result, isSending, confirm, close, closeResult } = useMailedWithdrawals();
  // A result hides the question, so a withdrawal that is still waiting is asked about only after
  // the result is closed. The code as key gives each withdrawal a new DelayedButton; without it,
  // the button's state from one withdrawal would carry over to the next. Details needs a
  // withdrawal to read from and is left out when there is none.
  return (
    <>
      <BottomSheet
        isOpen={asked !== undefined && !result}
        onDismiss={close}
        isBusy={isSending}
        title={t('WithdrawalConfirmationDrawer.confirmWithdrawal')}
        containerStyle={{ minHeight: MIN_HEIGHT * height }}
        space={2}
      >
        {asked && <Details withdrawal={asked} />}
        <HStack space={1}>
          <Button variant="secondary" isDisabled={isSending} onPress={close} style={styles.button} testID="mail.cancel">
            {t('WithdrawalConfirmationDrawer.cancel')}
          </Button>
          <DelayedButton
            key={asked?.code}
            isDisabled={isSending}
            onPress={confirm}
            style={styles.button}
            testID="mail.confirm"
          >
            {t('WithdrawalConfirmationDrawer.confirm')}
          </DelayedButton>
        </HStack>
      </BottomSheet>
      <WithdrawalConfirmedDrawer isOpen={result === 'confirmed'} onDismiss={closeResult} />
      <WithdrawalCancelledDrawer isOpen={result === 'cancelled'} onDismiss={closeResult} />
    </>
  );
}

/**
 * The total is added up here: an amount of 0.1 with a fee of 0.0002 gives 0.1002.
 */
const Details = ({ withdrawal: { address, currency, amount, fee } }: { withdrawal: MailedWithdrawal }) => (
  <VStack space={2}>
    <WithdrawalRecipient address={address} currency={currency} />
    <View testID="mail.amounts">
      <ConfirmationRow label={t('WithdrawalConfirmationDrawer.amount')} value={amount} currency={currency} />
      <ConfirmationRow label={t('WithdrawalConfirmationDrawer.transactionFee')} value={fee} currency={currency} />
      <ConfirmationRow
        label={t('WithdrawalConfirmationDrawer.total')}
        value={floatAdd(amount, fee)}
        currency={currency}
      />
    </View>
  </VStack>
);

/**
 * Passes 8 decimals whatever the currency, so the three rows share one precision.
 */
const ConfirmationRow = ({ label, value, currency }: { label: string; value: number; currency: string }) => (
  <HStack space={1} justifyContent="space-between" style={styles.row}>
    <Typography color={theme.color.lightGray[80]} style={styles.label}>
      {label}
    </Typography>
    <Numbergraphy value={value} unit={currency} decimals={8} />
  </HStack>
);

/**
 * Both buttons have flex 1 and share the width equally.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 4 },
  label: { flexShrink: 1 },
  button: { flex: 1 },
});
