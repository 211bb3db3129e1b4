import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Column } from '../../design-system/layout/Column';
import { HeaderSpacer } from '../../design-system/layout/HeaderSpacer';
import { Spacer } from '../../design-system/layout/Spacer';
import { Screen } from '../../design-system/screen/Screen';
import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { useAppRoute } from '../../navigation/routes';
import { useAppRating } from '../../trading/useAppRating';
import { AddressInput } from '../address-book/AddressInput';
import { useAddressBook } from '../address-book/useAddressBook';
import { CurrencyCardEquity } from '../CurrencyCardEquity';
import { CurrencySwitcher } from '../CurrencySwitcher';
import { useAmountButton } from '../useAmountButton';
import { useHistoryButton } from '../useHistoryButton';
import { WalletAmountInput } from '../WalletAmountInput';
import { TransferBalanceSection } from './TransferBalanceSection';
import { useTransfer } from './useTransfer';

const KEYBOARD_BAR = 'transferAmountInput';

/** Transfers funds between the user's accounts or to another user, without using a blockchain. */
export function TransferScreen() {
  const [currency, setCurrency] = useState(useAppRoute<'TransferScreen'>().params.currency);
  const [isChoosing, setIsChoosing] = useState(false);
  const askForRating = useAppRating();
  const book = useAddressBook({ currency, addressType: 'transfer' });
  const { selectedAddress, initAddressBook } = book;
  const form = useTransfer({ currency, selectedAddress });
  const { state, setState, balanceState } = form;
  const isToOther = state.transferType === 'otherZolvantAccount';
  const hasFunds = balanceState && (balanceState.available > 0 || balanceState.feeBalance > 0);

  useHistoryButton('transfer', currency);
  useIsomorphicEffect(() => {
    if (isToOther) void initAddressBook();
  }, [isToOther, initAddressBook]);

  const submit = async () => {
    await form.onTransfer();
    // If the transfer was refused, the recipient's entry may have changed
    if (isToOther) await initAddressBook();
    await askForRating().catch(console.error);
  };
  const button = useAmountButton({
    amount: form.amount,
    setAmount: form.changeAmount,
    decimals: getCurrencySettings(currency).decimals.transfers,
    send: () => void submit(),
  });

  return (
    <Screen>
      <KeyboardAwareScrollView extraScrollHeight={60}>
        <HeaderSpacer />
        <Column space={2} style={styles.content}>
          <CurrencyCardEquity currency={currency} onPress={() => setIsChoosing(true)} />
          <BottomSheetSelect
            inputLabel={t('TransactionScreen.transactionType')}
            title={t('TransactionScreen.transactionType')}
            options={form.transferTypes}
            value={state.transferType}
            onChange={(value) => setState('transferType', value)}
            testID="transfer.type"
          />
          {isToOther ? (
            <AddressInput {...book} currency={currency} />
          ) : (
            <>
              <BottomSheetSelect
                inputLabel={t('TransactionScreen.source')}
                title={t('TransactionScreen.source')}
                label={t('TransactionScreen.selectASource')}
                preSelectValue={false}
                options={form.sourceSubaccountsOptions}
                status={form.accountsStatus}
                value={state.source}
                onChange={(value) => setState('source', value)}
                isDisabled={form.areAccountsFixed}
                disabledColor={theme.color.lightGray[80]}
                onBlur={form.loadMissingAccounts}
                testID="transfer.source"
              />
              <BottomSheetSelect
                inputLabel={t('TransactionScreen.destination')}
                title={t('TransactionScreen.destination')}
                label={t('TransactionScreen.destinationLabel')}
                preSelectValue={false}
                options={form.destinationSubaccountsOptions}
                status={form.accountsStatus}
                value={state.destination}
                onChange={(value) => setState('destination', value)}
                isDisabled={form.areAccountsFixed}
                disabledColor={theme.color.lightGray[80]}
                onBlur={form.loadMissingAccounts}
                testID="transfer.destination"
              />
            </>
          )}
          {hasFunds && (
            <>
              <WalletAmountInput
                currency={currency}
                amount={form.amount}
                setAmount={form.changeAmount}
                onSetMaxAmount={form.onSetMaxAmount}
                hideAvailable
                inputAccessoryViewId={KEYBOARD_BAR}
              />
              <InputAccessoryView
                id={KEYBOARD_BAR}
                infoText={t('TransferScreen.inputInfo', { currency })}
                actionText={t('WithdrawAmountInput.done')}
              />
              <TransferBalanceSection {...{ currency, balanceState }} transferType={state.transferType} />
              <View style={styles.filler} />
              <Button {...button} isDisabled={form.transferBtnDisabled} testID="transfer.submit">
                {t('TransactionScreen.transfer', { currency })}
              </Button>
            </>
          )}
          {balanceState && !hasFunds && (
            <Typography style={styles.centered} testID="transfer.no-funds">
              {t('TransactionScreen.notEnoughBalance')}
            </Typography>
          )}
        </Column>
        <Spacer size={2} />
      </KeyboardAwareScrollView>
      <CurrencySwitcher isOpen={isChoosing} onDismiss={() => setIsChoosing(false)} onPress={setCurrency} isWallet />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  filler: { flexGrow: 1 },
  centered: { textAlign: 'center' },
});
