import { useState } from 'react';
import { MenuItem } from '../../design-system/menu/MenuItem';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { WalletAction } from '../../model/currencies/WalletAction';
import { AddressBookDrawer } from '../address-book/AddressBookDrawer';
import { useAddressBook } from '../address-book/useAddressBook';
import { CurrencySwitcher } from '../CurrencySwitcher';

/** The settings entry that opens the address book of a currency. */
export function WithdrawalAddressBook() {
  const [isChoosing, setIsChoosing] = useState(false);
  const [currency, setCurrency] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const choose = (currency: string) => {
    setCurrency(currency);
    setIsOpen(true);
  };
  return (
    <>
      <MenuItem
        title={t('WalletSettingsItem.withdrawalAddressBook')}
        onPress={() => setIsChoosing(true)}
        testID="withdrawal-address-book"
      />
      <CurrencySwitcher
        action={WalletAction.Withdraw}
        isOpen={isChoosing}
        onDismiss={() => setIsChoosing(false)}
        onPress={choose}
      />
      {currency !== '' && (
        <WithdrawalAddressBookDrawerWrapper currency={currency} isOpen={isOpen} onDismiss={() => setIsOpen(false)} />
      )}
    </>
  );
}

type WithdrawalAddressBookDrawerWrapperProps = { currency: string; isOpen: boolean; onDismiss: () => void };

function WithdrawalAddressBookDrawerWrapper({ currency, isOpen, onDismiss }: WithdrawalAddressBookDrawerWrapperProps) {
  const { onRemoveAddress, ...book } = useAddressBook({ currency, addressType: 'withdrawal' });
  const { initAddressBook } = book;
  useIsomorphicEffect(() => {
    if (isOpen) void initAddressBook();
  }, [isOpen, initAddressBook]);
  return (
    <AddressBookDrawer
      {...book}
      currency={currency}
      isOpen={isOpen}
      onClose={onDismiss}
      onRemoveAddress={(address) => void onRemoveAddress(address)}
    />
  );
}
