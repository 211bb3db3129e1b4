import type { AddressBookChange, AddressBookEntryRecord, VaspRecord } from '../../api-client/types/wallet';

/** What the user enters about an address and its owner. */
export type AddressFormValues = {
  label: string;
  address: string;
  /** Whether the address belongs to the user. */
  isPersonal: boolean;
  /** Whether the owner is a person; otherwise it is a company. */
  isIndividual: boolean;
  beneficiaryFirstName: string;
  beneficiaryLastName: string;
  beneficiaryCompanyName: string;
  beneficiaryAddress: string;
  /** Whether a provider holds the wallet. */
  isHosted: boolean;
  /** A provider whose name the user typed has no `did`. */
  selectedProvider: (Pick<VaspRecord, 'name'> & { did?: string; jurisdictions?: unknown }) | null;
  website?: string;
  consent: boolean;
  /** Set for ERC-20 tokens: other tokens for which the same address is saved. */
  extraCurrencies?: string[];
  /** The address as it is in the book, if it is. */
  stored?: AddressBookEntryRecord;
};

/** Whether the form has everything that the exchange requires about the owner and the provider. */
export function isComplete(values: AddressFormValues): boolean {
  const { isHosted, selectedProvider, website, isPersonal, isIndividual, beneficiaryAddress } = values;
  const { beneficiaryFirstName, beneficiaryLastName, beneficiaryCompanyName } = values;
  if (isHosted && !selectedProvider && !website) return false;
  if (isPersonal) return true;
  const hasName = isIndividual ? beneficiaryFirstName && beneficiaryLastName : beneficiaryCompanyName;
  return Boolean(hasName && beneficiaryAddress);
}

/** The owner's part of an address book entry, shared by the address form and the deposit form. */
export function describeOwner(values: AddressFormValues): Omit<AddressBookChange, 'currency' | 'type' | 'address'> {
  const { selectedProvider: provider, stored } = values;
  // The exchange keeps what an update leaves out, so what the address no longer has must be sent empty
  const emptyAfter = (before: string | null | undefined) => (before ? '' : undefined);
  return {
    label: values.label,
    beneficiary_company_name: values.beneficiaryCompanyName,
    beneficiary_first_name: values.beneficiaryFirstName,
    beneficiary_last_name: values.beneficiaryLastName,
    agreed: values.consent,
    personal: values.isPersonal,
    beneficiary_address: values.beneficiaryAddress,
    beneficiary_vasp_did: provider?.did ?? emptyAfter(stored?.beneficiary_vasp_did),
    beneficiary_vasp_name: provider?.name ?? emptyAfter(stored?.beneficiary_vasp_name),
    ...(stored?.beneficiary_vasp_website && { beneficiary_vasp_website: values.website ?? '' }),
  };
}
