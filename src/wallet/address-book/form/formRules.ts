import type { AddressBookEntryRecord } from '../../../api-client/types/wallet';
import type { AddressFormValues } from '../AddressFormValues';
import { isOtherProvider } from './providers';
import type { AddressFormState } from './useAddAddress';

const WEBSITE = /^https?:\/\/([a-z0-9-]+\.)+[a-z]{2,}(\/\S*)?$/i;

const isLongEnough = (text: string) => text.length >= 3;

const hasOwner = ({ isPersonal, firstName, lastName, companyName, beneficiaryAddress }: AddressFormState): boolean => {
  const hasName = (isLongEnough(firstName) && isLongEnough(lastName)) || isLongEnough(companyName);
  return isPersonal || (hasName && isLongEnough(beneficiaryAddress));
};

/** Whether the form can be saved as an address book entry. */
export function isAddressFormValid(form: AddressFormState): boolean {
  const { label, address, isConsentGiven, isHosted, selectedProvider, newProviderName, website } = form;
  const isNewProvider = isHosted && isOtherProvider(selectedProvider);
  const hasProvider = !isNewProvider || (isLongEnough(newProviderName) && WEBSITE.test(website ?? ''));
  return isLongEnough(label) && isLongEnough(address) && isConsentGiven && hasProvider && hasOwner(form);
}

/** Whether the form can be sent as the sender of a deposit. Some deposits come without a sender's address. */
export function isOriginatorFormValid(form: AddressFormState): boolean {
  const { address, isConsentGiven, isHosted, selectedProvider, newProviderName } = form;
  const hasProvider = selectedProvider && (!isOtherProvider(selectedProvider) || isLongEnough(newProviderName));
  return isConsentGiven && hasOwner(form) && (!address || !isHosted || Boolean(hasProvider));
}

/** `stored` is the address's current entry in the book, if there is one. */
export const toFormValues = (form: AddressFormState, stored?: AddressBookEntryRecord): AddressFormValues => ({
  label: form.label,
  address: form.address,
  isPersonal: form.isPersonal,
  isIndividual: form.isIndividual,
  beneficiaryFirstName: form.firstName,
  beneficiaryLastName: form.lastName,
  beneficiaryCompanyName: form.companyName,
  // An address that was typed for another owner is not the user's own
  beneficiaryAddress: form.isPersonal
    ? (stored?.personal && stored.beneficiary_address) || ''
    : form.beneficiaryAddress,
  isHosted: form.isHosted,
  selectedProvider: isOtherProvider(form.selectedProvider) ? { name: form.newProviderName } : form.selectedProvider,
  website: form.website ?? undefined,
  consent: form.isConsentGiven,
  stored,
});
