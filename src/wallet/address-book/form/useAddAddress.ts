import { useEffect, useRef, useState } from 'react';
import type { AddressBookEntryRecord, VaspRecord } from '../../../api-client/types/wallet';
import type { AddressBook } from '../useAddressBook';
import { OTHER_PROVIDER } from './providers';
import { type Owner, useOwnerLookup } from './useOwnerLookup';

export type AddressFormState = {
  label: string;
  address: string;
  /** The address belongs to the user, or the user sent the deposit. */
  isPersonal: boolean;
  /** If it isn't the user: whether the owner is a person; otherwise it is a company. */
  isIndividual: boolean;
  firstName: string;
  lastName: string;
  companyName: string;
  beneficiaryAddress: string;
  /** Whether a provider holds the wallet. */
  isHosted: boolean;
  selectedProvider: VaspRecord | null;
  /** Set if the provider is not on the list. */
  newProviderName: string;
  website: string | null;
  /** Whether the exchange knows the address's provider; null until the lookup has answered. */
  providerFound: boolean | null;
  isConsentGiven: boolean;
  extraCurrencies: string[];
};

type Options = Pick<AddressBook, 'addressMap'> & {
  initialLabel?: string;
  initialAddress?: string;
  currency: string;
  /** Whether the address is already in the book. */
  isEdit: boolean;
};

export type AddressForm = ReturnType<typeof useAddAddress>;

const NO_PROVIDER = { selectedProvider: null, newProviderName: '', website: '', providerFound: null };

const toFormState = (entry: AddressBookEntryRecord): Partial<AddressFormState> => ({
  label: entry.label,
  isPersonal: entry.personal ?? true,
  isIndividual: !entry.beneficiary_company_name,
  firstName: entry.beneficiary_first_name ?? '',
  lastName: entry.beneficiary_last_name ?? '',
  companyName: entry.beneficiary_company_name ?? '',
  beneficiaryAddress: entry.beneficiary_address ?? '',
  website: entry.beneficiary_vasp_website ?? '',
});

/** The state of the address forms. The exchange fills in the provider of addresses that it knows. */
export function useAddAddress({ initialLabel = '', initialAddress = '', currency, isEdit, addressMap }: Options) {
  const [state, change] = useState<AddressFormState>({
    ...NO_PROVIDER,
    label: initialLabel,
    address: initialAddress,
    isPersonal: true,
    isIndividual: true,
    firstName: '',
    lastName: '',
    companyName: '',
    beneficiaryAddress: '',
    isHosted: false,
    website: null,
    isConsentGiven: false,
    extraCurrencies: [],
  });
  const [providerOptions, setProviderOptions] = useState<VaspRecord[]>([]);
  /** What the user last chose: a private wallet or a provider. */
  const hasChosenHosted = useRef(false);
  const entry = addressMap[initialAddress];

  const applyOwner = ({ providerOptions, provider, isHosted, hasFailed }: Owner) => {
    setProviderOptions(providerOptions);
    const name = entry?.beneficiary_vasp_name ?? '';
    const did = entry?.beneficiary_vasp_did;
    change((before) => {
      const found = { ...before, providerFound: provider !== undefined, isHosted: isHosted || hasChosenHosted.current };
      if (provider) return { ...found, selectedProvider: provider, website: provider.website ?? '' };
      // The stored provider belongs to the stored address only
      if ((name || did) && before.address === initialAddress) {
        const listed = providerOptions.find((option) => option.did === did);
        const selectedProvider = listed ?? (did ? { did, name } : OTHER_PROVIDER);
        return { ...found, selectedProvider, newProviderName: name, isHosted: true };
      }
      return hasFailed ? { ...found, selectedProvider: OTHER_PROVIDER, newProviderName: '' } : found;
    });
  };
  const { isLookingUp, lookUp } = useOwnerLookup(currency, applyOwner);

  const touched = useRef(new Set<string>(initialLabel ? ['label'] : []));
  const edit = (changes: Partial<AddressFormState>) => {
    for (const field of Object.keys(changes)) touched.current.add(field);
    change((before) => ({ ...before, ...changes }));
  };

  // Fills the form from the stored entry once, without overwriting what the user has typed
  const isFilled = useRef(false);
  useEffect(() => {
    if (!entry || isFilled.current) return;
    isFilled.current = true;
    const stored = Object.entries(toFormState(entry)).filter(([field]) => !touched.current.has(field));
    change((before) => ({ ...before, ...Object.fromEntries(stored) }));
  }, [entry]);

  // Looks up the provider once the address book has loaded, as the stored provider is in there
  const hasLookedUp = useRef(false);
  useEffect(() => {
    if (!isEdit || !entry || hasLookedUp.current) return;
    hasLookedUp.current = true;
    lookUp(initialAddress);
  }, [isEdit, entry, initialAddress, lookUp]);

  return {
    ...state,
    providerOptions,
    /** True from a change of the address until its lookup has answered. */
    isLookingUp,
    setState: edit,
    selectProvider: (provider: VaspRecord) => edit({ selectedProvider: provider, website: provider.website ?? '' }),
    handleAddressChange: (text: string) => {
      // Blanks copied along with an address are invisible in the field
      const address = text.trim();
      edit({ ...NO_PROVIDER, address });
      lookUp(address);
    },
    handleHostedChange: (isHosted: boolean) => {
      hasChosenHosted.current = isHosted;
      edit({ ...NO_PROVIDER, isHosted });
      if (isHosted) lookUp(state.address);
    },
  };
}
