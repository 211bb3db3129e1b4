/*
 * Builds the withdrawal form from several hooks. The chosen currency and the address selected in
 * the address book go into useWithdrawal, which returns the amount, fee, priority and state that
 * the inputs show, and the handlers they call. The submit button gets its behaviour from
 * useAmountButton, which is given withdraw as the function that sends. Once the form's state is
 * 'unconfirmed', a drawer asks the user to look for the e-mail, and dismissing it resets that
 * state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Column } from '../../design-system/layout/Column';
import { HeaderSpacer } from '../../design-system/layout/HeaderSpacer';
import { HStack } from '../../design-system/layout/HStack';
import { Spacer } from '../../design-system/layout/Spacer';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { WalletAction } from '../../model/currencies/WalletAction';
import { floatAdd } from '../../model/numbers/decimalArithmetic';
import { useAppRoute } from '../../navigation/routes';
import { AddressInput } from '../address-book/AddressInput';
import { useAddressBook } from '../address-book/useAddressBook';
import { CurrencyCardEquity } from '../CurrencyCardEquity';
import { CurrencySwitcher } from '../CurrencySwitcher';
import { DepositMissingInfoBanner } from '../DepositMissingInfoBanner';
import { useAmountButton } from '../useAmountButton';
import { useHistoryButton } from '../useHistoryButton';
import { WalletAmountInput } from '../WalletAmountInput';
import { CheckYourEmailDrawer } from './CheckYourEmailDrawer';
import { EmailConfirmation } from './EmailConfirmation';
import { LockedFundsAlert } from './LockedFundsAlert';
import { useWithdrawal } from './useWithdrawal';
import { WithdrawalWarnings } from './WithdrawalWarnings';
import { WithdrawFeeInput } from './WithdrawFeeInput';

/**
 * Links the amount input with the bar above the keyboard, so both must be given the same id.
 */
const KEYBOARD_BAR = 'walletAmountInput';

/** Withdraws funds to an address from the address book. */
export function WithdrawScreen() {
  // The route supplies only the first currency. Later choices from CurrencySwitcher are kept here,
  // and new route parameters don't overwrite them while the screen stays mounted.
  const [currency, setCurrency] = useState(useAppRoute<'WithdrawScreen'>().params.currency);
  const [isChoosing, setIsChoosing] = useState(false);
  // One book serves both the form and AddressInput, so they work from the same selected address.
  const book = useAddressBook({ currency, addressType: 'withdrawal' });
  const { selectedAddress, initAddressBook } = book;
  const form = useWithdrawal({ currency, selectedAddress });
  const { amount, withdrawalFee } = form;

  // Runs on mounting and again whenever initAddressBook changes. The void keeps the promise from
  // being returned, since an effect may return nothing but a cleanup function.
  useIsomorphicEffect(() => void initAddressBook(), [initAddressBook]);
  useHistoryButton('withdraw', currency);

  // The reload waits for onWithdraw to finish; started together with it, it could still read the
  // entry as it was before.
  const withdraw = async () => {
    await form.onWithdraw();
    // If the withdrawal was refused, the recipient's entry may have changed
    await initAddressBook();
  };
  const button = useAmountButton({
    amount,
    setAmount: form.changeAmount,
    decimals: getCurrencySettings(currency).decimals.transfers,
    send: () => void withdraw(),
  });

  // The total is shown only for an amount above 0, which leaves out an empty field (0) and text
  // that isn't a number (NaN). Until the fee is known the total has no value; after that, an
  // amount of 0.5 with a fee of 0.0001 gives 0.5001. The button's subject joins three values with
  // commas, so a new priority or fee changes it even if the amount stays the same.
  return (
    <Screen>
      <KeyboardAwareScrollView extraScrollHeight={60}>
        <HeaderSpacer />
        <Column space={2} style={styles.content}>
          <WithdrawalWarnings currency={currency} />
          <CurrencyCardEquity currency={currency} onPress={() => setIsChoosing(true)} />
          <DepositMissingInfoBanner currency={currency} />
          <LockedFundsAlert currency={currency} />
          <WalletAmountInput
            currency={currency}
            amount={amount}
            setAmount={form.changeAmount}
            onSetMaxAmount={form.onSetMaxAmount}
            inputAccessoryViewId={KEYBOARD_BAR}
          />
          <InputAccessoryView
            id={KEYBOARD_BAR}
            infoText={t('WithdrawScreen.inputInfo', { currency })}
            actionText={t('WithdrawAmountInput.done')}
          />
          <WithdrawFeeInput
            currency={currency}
            priority={form.priority}
            changePriority={form.changePriority}
            fee={withdrawalFee}
          />
          <AddressInput {...book} currency={currency} />
          {selectedAddress?.requires_confirmation && <EmailConfirmation />}
          <View style={styles.filler} />
          {Number(amount) > 0 && (
            <HStack space={1} justifyContent="space-between" testID="withdraw.total">
              <Typography style={styles.label}>{t('WithdrawScreen.total')}</Typography>
              <Numbergraphy
                value={withdrawalFee === undefined ? undefined : floatAdd(Number(amount), withdrawalFee)}
                unit={currency}
                decimals={8}
                variant="body1Bold"
              />
            </HStack>
          )}
          <Button
            {...button}
            // The fee changes when the exchange's list of currencies loads again
            subject={String([button.subject, form.priority, withdrawalFee])}
            isDisabled={!form.canWithdraw}
            testID="withdraw.submit"
          >
            {`${t('WithdrawScreen.withdraw')} ${currency}`}
          </Button>
        </Column>
        <Spacer size={2} />
      </KeyboardAwareScrollView>
      <CurrencySwitcher
        action={WalletAction.Withdraw}
        isOpen={isChoosing}
        onDismiss={() => setIsChoosing(false)}
        onPress={setCurrency}
        isWallet
      />
      {form.state === 'unconfirmed' && <CheckYourEmailDrawer onDismiss={form.resetWithdrawalState} />}
    </Screen>
  );
}

/**
 * The filler takes the spare height, which pushes the total and the button down. The label can
 * shrink, so a long translation leaves room for the number.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1 }, filler: { flexGrow: 1 }, label: { flexShrink: 1 } });
