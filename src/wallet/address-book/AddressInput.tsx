/*
 * Shows the chosen recipient in a select field that opens the address book instead of a plain
 * option list. Selecting an address passes it to the caller and closes the book. Removing one
 * waits for the result, so the book stays open if the address was not removed.
 */
import { type ComponentProps, useState } from 'react';
import { HStack } from '../../design-system/layout/HStack';
import { CustomSelect } from '../../design-system/select/CustomSelect';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { AddressBookDrawer } from './AddressBookDrawer';
import { ConfirmationIcon } from './ConfirmationIcon';
import type { AddressBook } from './useAddressBook';

/**
 * The open state belongs to this component, so callers can't pass it. The removal handler is taken
 * from the address book hook rather than the drawer because its result is needed here.
 */
type AddressInputProps = Omit<ComponentProps<typeof AddressBookDrawer>, 'isOpen' | 'onClose' | 'onRemoveAddress'> &
  Pick<AddressBook, 'selectedAddress' | 'onRemoveAddress'>;

/** The recipient of a withdrawal or transfer, chosen from the address book. */
export function AddressInput({ selectedAddress, onSelectAddress, onRemoveAddress, ...book }: AddressInputProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <CustomSelect
        label={t('WithdrawAddressInput.recipientsAddress')}
        placeholder={t('WithdrawAddressInput.selectAddress')}
        size="large"
        value={selectedAddress}
        valueRenderer={({ label, address, requires_confirmation }) => (
          <>
            <HStack space={0.5}>
              {requires_confirmation !== undefined && <ConfirmationIcon isRequired={requires_confirmation} />}
              <Typography variant="body3SemiBold" numberOfLines={1}>
                {label}
              </Typography>
            </HStack>
            {/* Never cut off, as users check it here before they send money */}
            <Typography variant="helperText">{address}</Typography>
          </>
        )}
        onPress={() => setIsOpen(true)}
        testID="recipient"
      />
      <AddressBookDrawer
        {...book}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onSelectAddress={(selection) => {
          // Selections made through the edit action or for an entry with missing information come
          // through here too, so the book closes for them as well.
          onSelectAddress(selection);
          setIsOpen(false);
        }}
        onRemoveAddress={async (address) => {
          // A falsy result leaves the book open, so the user can try again or pick another
          // address.
          if (await onRemoveAddress(address)) setIsOpen(false);
        }}
      />
    </>
  );
}
