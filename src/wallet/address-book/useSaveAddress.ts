import { errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { AddressBookChange, AddressBookType } from '../../api-client/types/wallet';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import { useAppNavigation } from '../../navigation/routes';
import { useToast } from '../../store/toasts/useToast';
import { useWalletRequest } from '../useWalletRequest';
import { type AddressFormValues, describeOwner, isComplete } from './AddressFormValues';

/** For these currencies, the exchange compares addresses in lower case when it looks up another user. */
const LOWER_CASE = ['ETH', 'USDC'];

/** The exchange's reason, unless it concerns the second factor. */
const explainRefusal = (error: unknown) =>
  isZolvantError(error) && !error.message.includes('security_key') ? errorReason(error) : undefined;

type Options = { currency: string; addressType: AddressBookType; reload: () => Promise<unknown> };

/** Adds an address to the book or updates it, then leaves the screen. */
export function useSaveAddress({ currency, addressType, reload }: Options) {
  const client = useZolvantClient();
  const navigation = useAppNavigation();
  const { showToast } = useToast();
  const { send, isSending } = useWalletRequest('saveAddress');

  /** Resolves to true if the entry was saved. */
  const saveEntry = async (params: AddressBookChange, isUpdate: boolean): Promise<boolean> => {
    const request = isUpdate ? client.updateInAddressBook : client.addToAddressBook;
    const { status } = await send({ request, params, reload, explainRefusal });
    if (status !== 'done') return false;
    const id = isUpdate ? 'UseAddressBook.updateAddressSuccess' : 'UseAddressBook.addAddressSuccess';
    showToast({ variant: 'success', bottomText: t(id) });
    // The user may have left the screen already
    if (navigation.isFocused()) navigation.goBack();
    return true;
  };

  const saveAddress = async (values: AddressFormValues, isUpdate: boolean): Promise<void> => {
    const refuse = (id: MessageId) => void showToast({ variant: 'error', bottomText: t(id) });
    if (!isComplete(values)) return refuse('UseAddressBook.missingFields');
    if (!values.consent) return refuse('UseAddressBook.mustConsent');
    const isLowerCase = addressType === 'transfer' && LOWER_CASE.includes(currency);
    const params = {
      currency,
      type: addressType,
      address: isLowerCase ? values.address.toLowerCase() : values.address,
      ...describeOwner(values),
      beneficiary_vasp_website: values.website,
      extra_currencies: values.extraCurrencies,
    };
    await saveEntry(params, isUpdate);
  };

  return { saveAddress, saveEntry, isSaving: isSending };
}
