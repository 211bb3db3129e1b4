/*
 * Checks the rules that decide whether a form can be saved as an address book entry or sent as a
 * deposit's sender, and which postal address is passed on. Each case lays a few changes over one
 * complete form, so a differing result comes from those changes alone. Every form in the first
 * table goes through both validity rules, which shows where they part.
 */
import type { AddressBookEntryRecord } from '../../../api-client/types/wallet';
import { isAddressFormValid, isOriginatorFormValid, toFormValues } from './formRules';
import { OTHER_PROVIDER } from './providers';
import type { AddressFormState } from './useAddAddress';

/**
 * Passes both rules as it stands. The label has exactly three characters, the shortest length
 * accepted.
 */
const complete: AddressFormState = {
  label: 'Abc',
  address: '0x1',
  isPersonal: true,
  isIndividual: true,
  firstName: '',
  lastName: '',
  companyName: '',
  beneficiaryAddress: '',
  isHosted: false,
  selectedProvider: null,
  newProviderName: '',
  website: null,
  providerFound: null,
  isConsentGiven: true,
  extraCurrencies: [],
};
/**
 * Valid for both uses; the cases below spoil one field at a time.
 */
const newProvider = {
  isHosted: true,
  selectedProvider: OTHER_PROVIDER,
  newProviderName: 'Abc',
  website: 'https://a.bc',
};
/**
 * The names and the address are three letters long, so cutting one letter is enough to fail.
 */
const person = { isPersonal: false, firstName: 'Ann', lastName: 'Lee', beneficiaryAddress: 'Way' };
const company = { isPersonal: false, isIndividual: false, companyName: 'Abc', beneficiaryAddress: 'Way' };

test.each<[changes: Partial<AddressFormState>, asEntry: boolean, asOriginator: boolean]>([
  [{}, true, true],
  [{ isConsentGiven: false }, false, false],
  [{ label: 'Ab' }, false, true],
  [{ address: '0x' }, false, true],
  [{ address: '', isHosted: true }, false, true],
  [person, true, true],
  [{ ...person, lastName: 'Le' }, false, false],
  [{ ...person, beneficiaryAddress: '' }, false, false],
  [company, true, true],
  [{ ...company, companyName: 'Ab' }, false, false],
  // For an address book entry the exchange looks up the provider; for a deposit the user must name it
  [{ isHosted: true }, true, false],
  [{ isHosted: true, selectedProvider: { did: 'a', name: 'A' } }, true, true],
  [newProvider, true, true],
  [{ ...newProvider, newProviderName: 'Ab' }, false, false],
  [{ ...newProvider, website: 'a.bc' }, false, true],
  [{ ...newProvider, website: 'https://localhost' }, false, true],
  [{ ...newProvider, website: 'https://a.bc/d e' }, false, true],
  [{ ...newProvider, website: 'http://a-1.b.cd/e?f' }, true, true],
])('%j', (changes, asEntry, asOriginator) => {
  const form = { ...complete, ...changes };
  expect([isAddressFormValid(form), isOriginatorFormValid(form)]).toEqual([asEntry, asOriginator]);
});

// For the user's own address the typed text never counts: the result is the stored address if that
// entry is personal too, otherwise an empty text.
test.each<[what: string, changes: Partial<AddressFormState>, stored: object | undefined, address: string]>([
  ['of somebody else is kept', person, undefined, 'Way'],
  ["typed for somebody else is not the user's own", { ...person, isPersonal: true }, { personal: false }, ''],
  ['of the user stays', { ...person, isPersonal: true }, { personal: true, beneficiary_address: 'Home' }, 'Home'],
])('the postal address %s', (_, changes, stored, address) => {
  // The cast is needed because the cases give just the fields that matter here.
  const values = toFormValues({ ...complete, ...changes }, stored as AddressBookEntryRecord | undefined);
  expect(values.beneficiaryAddress).toBe(address);
});
