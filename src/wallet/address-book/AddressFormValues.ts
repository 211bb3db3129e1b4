import type { AddressBookChange, VaspRecord } from '../../api-client/types/wallet.ts';

/** What the user enters about an address and its owner. */
export type AddressFormValues = {
  label: string;
  address: string;
  /** The address is the user's own. */
  isPersonal: boolean;
  /** The owner is a person, else a company. */
  isIndividual: boolean;
  beneficiaryFirstName: string;
  beneficiaryLastName: string;
  beneficiaryCompanyName: string;
  beneficiaryAddress: string;
  /** A provider keeps the wallet. */
  isHosted: boolean;
  /** One that was typed in has no `did`. */
  selectedProvider: (Pick<VaspRecord, 'name'> & { did?: string; jurisdictions?: unknown }) | null;
  website?: string;
  consent: boolean;
  /** Given for ERC-20 coins, whose addresses are the same. */
  extraCurrencies?: string[];
};

/** Whether everything is there that the exchange asks for about an owner and a provider. */
export function isComplete(values: AddressFormValues): boolean {
  const { isHosted, selectedProvider, website, isPersonal, isIndividual, beneficiaryAddress } = values;
  const { beneficiaryFirstName, beneficiaryLastName, beneficiaryCompanyName } = values;
  if (isHosted && !selectedProvider && !website) return false;
  if (isPersonal) return true;
  const hasName = isIndividual ? beneficiaryFirstName && beneficiaryLastName : beneficiaryCompanyName;
  return Boolean(hasName && beneficiaryAddress);
}

/** What both say about an address: the form for new ones, and that for the sender of a deposit. */
export const describeOwner = (values: AddressFormValues): Omit<AddressBookChange, 'currency' | 'type' | 'address'> => ({
  label: values.label,
  beneficiary_company_name: values.beneficiaryCompanyName,
  beneficiary_first_name: values.beneficiaryFirstName,
  beneficiary_last_name: values.beneficiaryLastName,
  agreed: values.consent,
  personal: values.isPersonal,
  beneficiary_address: values.beneficiaryAddress,
  ...(values.selectedProvider && {
    beneficiary_vasp_did: values.selectedProvider.did,
    beneficiary_vasp_name: values.selectedProvider.name,
  }),
});
