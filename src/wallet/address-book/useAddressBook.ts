/*
 * Combines the saved addresses of one currency and type with the user's current selection. The
 * selection is kept as a bare address and matched with the loaded entries on each render, so a
 * reload can change or withdraw the selected entry while the address stays. Saving is left to
 * `useSaveAddress`, and removal is done here; both are given the same reload function. Nothing is
 * loaded until the caller asks for it.
 */
import { useCallback, useMemo } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { AddressBookEntryRecord, AddressBookType } from '../../api-client/types/wallet';
import { t } from '../../i18n/translate';
import { useLoaded } from '../../live/useLoaded';
import { useOwnedState } from '../../live/useOwnedState';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useVerificationLevel } from '../../session/useVerificationLevel';
import { useToast } from '../../store/toasts/useToast';
import { useWalletRequest } from '../useWalletRequest';
import { useSaveAddress } from './useSaveAddress';

type Selection = { address: string; label: string; isMissingInfo?: boolean; isEdit?: boolean };

/**
 * One shared array, because a new one per render would change `addressBook` each time and rebuild
 * `addressMap` while nothing is loaded.
 */
const NO_ENTRIES: AddressBookEntryRecord[] = [];
const NONE_SELECTED = { address: '' };

/** Whether funds can be sent to the address now. */
export const canReceiveFunds = ({ status, info_required }: AddressBookEntryRecord): boolean =>
  !info_required && status !== 'waiting' && status !== 'admin_locked';

/**
 * The user's saved addresses for a currency. The caller loads them, usually whenever the screen gets the focus:
 *
 *     const book = useAddressBook({ currency, addressType: 'withdrawal' });
 *     useIsomorphicEffect(() => void book.initAddressBook(), [book.initAddressBook]);
 *     <AddressInput {...book} currency={currency} />
 */
export function useAddressBook({ currency, addressType }: { currency: string; addressType: AddressBookType }) {
  const client = useZolvantClient();
  const navigation = useAppNavigation();
  const { showToast } = useToast();
  const level = useVerificationLevel()?.level;
  const { send } = useWalletRequest('removeAddress');
  const [{ address }, selection] = useOwnedState(NONE_SELECTED, [currency, addressType], true);

  const {
    value,
    status,
    reload: initAddressBook,
  } = useLoaded((client) => client.getAddressBook({ currency, type: addressType }), [currency, addressType], {
    failure: 'The address book was not loaded',
    isPrivate: true,
  });
  const addressBook = value ?? NO_ENTRIES;
  // `Partial` makes callers handle an address that isn't in the book. If two entries had the same
  // address, the later one would win.
  const addressMap = useMemo(
    (): Partial<Record<string, AddressBookEntryRecord>> =>
      Object.fromEntries(addressBook.map((entry) => [entry.address, entry])),
    [addressBook],
  );
  const { saveAddress, saveEntry, isSaving } = useSaveAddress({ currency, addressType, reload: initAddressBook });

  const onSelectAddress = useCallback(
    ({ address, label, isMissingInfo, isEdit }: Selection) => {
      // An ordinary choice stores the address alone, as the label is read from the loaded entry.
      // An entry to edit or complete opens the form instead and leaves the selection as it was.
      if (!isMissingInfo && !isEdit) {
        selection.set({ address });
        return;
      }
      const initial = { initialAddress: address, initialLabel: label };
      navigation.navigate(Screens.AddAddress, { currency, addressType, isMissingInfo, isEdit, ...initial });
    },
    [navigation, currency, addressType, selection],
  );

  const onAddAddress = () => {
    if (level === 1) navigation.navigate(Screens.AddAddress, { currency, addressType });
    else showToast({ variant: 'error', bottomText: t('AddressBook.unverified') });
  };

  /** Resolves to true once the address is gone. Otherwise the user has seen an error message. */
  const onRemoveAddress = async (address: string): Promise<boolean> => {
    // The loaded entry supplies the `type` for the request. An address without an entry counts as
    // gone already, so the result is true even though an error is shown.
    const entry = addressMap[address];
    if (!entry) {
      const bottomText = t('WithdrawAddAddressScreen.selectedAddressDoesNotExist', { address });
      showToast({ variant: 'error', bottomText });
      return true;
    }
    const { status } = await send({
      request: client.removeFromAddressBook,
      params: { currency, type: entry.type, address },
      reload: initAddressBook,
    });
    // Covers a refusal as well as a second tap while the first removal is under way.
    if (status !== 'done') return false;
    // Awaited before the toast and the result, so that the reload has ended when the caller goes
    // on. If it fails, the book keeps its earlier entries, the removed one included.
    await initAddressBook();
    showToast({ variant: 'success', bottomText: t('WithdrawAddAddressScreen.removeSuccess') });
    return true;
  };

  // Undefined if the address isn't in the book. An entry that is waiting, locked or lacks
  // information is found here but withheld from `selectedAddress`; `address` is returned in either
  // case.
  const selected = addressMap[address];
  return {
    address,
    /** The entry of `address`, if funds can be sent there now. */
    selectedAddress: selected && canReceiveFunds(selected) ? selected : undefined,
    addressBook,
    addressMap,
    status,
    initAddressBook,
    onSelectAddress,
    onAddAddress,
    onRemoveAddress,
    saveAddress,
    saveEntry,
    isSaving,
  };
}

/**
 * Derived from the hook, so that components which take the whole book follow changes to its
 * result.
 */
export type AddressBook = ReturnType<typeof useAddressBook>;
