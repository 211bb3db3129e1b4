/*
 * Shows the address list in one sheet and puts a confirmation between a row's remove action and
 * the actual removal. The list gets its own onRemoveAddress, which merely records the address and
 * opens the second sheet; the caller's handler runs once the user confirms there.
 */
import { useState } from 'react';
import { Button } from '../../design-system/buttons/Button';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { AddressBookList, type AddressBookListProps } from './AddressBookList';
import { RemoveAddressDrawer } from './RemoveAddressDrawer';
import type { AddressBook } from './useAddressBook';

type AddressBookDrawerProps = AddressBookListProps &
  Pick<AddressBook, 'addressMap'> & { isOpen: boolean; onClose: () => void };

/** The address book in a sheet, with a second sheet that confirms a removal. */
export function AddressBookDrawer({ isOpen, onClose, addressMap, onRemoveAddress, ...list }: AddressBookDrawerProps) {
  // Keeps its value after the confirmation closes. The confirm button closes that sheet before it
  // removes, so clearing this on close would put the address at risk.
  const [toRemove, setToRemove] = useState('');
  const [isConfirming, setIsConfirming] = useState(false);
  return (
    <>
      <BottomSheet
        isOpen={isOpen}
        onDismiss={onClose}
        title={t('WithdrawAddressBookDrawer.addressBook')}
        enableContentPanningGesture={false}
        enableHandlePanningGesture={false}
        space={2}
      >
        <AddressBookList
          {...list}
          onRemoveAddress={(address) => {
            // Both are set in one handler, so the sheet opens with the entry of the chosen row.
            setToRemove(address);
            setIsConfirming(true);
          }}
        />
        <Button variant="secondary" onPress={onClose}>
          {t('WithdrawAddressBookDrawer.cancel')}
        </Button>
      </BottomSheet>
      <RemoveAddressDrawer
        isOpen={isConfirming}
        onClose={() => setIsConfirming(false)}
        entry={addressMap[toRemove]}
        onRemove={() => onRemoveAddress(toRemove)}
      />
    </>
  );
}
