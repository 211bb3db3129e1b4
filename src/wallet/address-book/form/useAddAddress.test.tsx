/*
 * Runs the address book and the form hook together in a started app against a local test exchange.
 * The tests hold back or fail chosen requests to fix the order in which answers arrive, then check
 * what the form shows. They cover a lookup overtaken by a new address, and a stored entry that
 * arrives after the user has begun to type.
 */
import { act } from '@testing-library/react';
import type { RunningExchange } from '../../../../local-exchange/server';
import { addressFor } from '../../../../local-exchange/wallet/addresses';
import { providerAddress } from '../../../../local-exchange/wallet/providers';
import { MMKVStorage } from '../../../api-client/storage/MMKVStorage';
import { type StartedApp, startApp } from '../../../testing/startApp';
import { startTestExchange } from '../../../testing/startTestExchange';
import { until } from '../../../testing/until';
import { useAddressBook } from '../useAddressBook';
import { useAddAddress } from './useAddAddress';

const OWNERSHIP = 'private/address_ownership';
const BOOK = 'private/get_address_book';
const currency = 'BTC';
/**
 * Two addresses that belong to different providers and one that belongs to none, so a provider
 * left over from another address would show.
 */
const stored = providerAddress(currency, 'did:ethr:0x01');
const hosted = providerAddress(currency, 'did:ethr:0x02');
const unknown = addressFor(currency, 'nobody');

/**
 * Both are set by `open`, which each test must await before it uses them.
 */
let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useForm>>;

jest.mock('../../../navigation/routes', () => ({
  ...jest.requireActual('../../../navigation/routes'),
  // An empty object is enough for code that asks for the navigation without using it in these
  // tests.
  useAppNavigation: () => ({}),
}));

/**
 * An initial address means that an entry is being edited, so the form then waits for the book
 * before its lookup; without one it starts empty.
 */
function useForm(initialAddress?: string) {
  const book = useAddressBook({ currency, addressType: 'withdrawal' });
  const form = useAddAddress({ ...book, initialAddress, currency, isEdit: initialAddress !== undefined });
  return { book, form };
}

async function open(initialAddress?: string) {
  // Comes before the app starts, so that nothing stored by an earlier test is read.
  MMKVStorage.clearAll();
  exchange = await startTestExchange();
  app = startApp(exchange, () => useForm(initialAddress));
  await until(() => app.status.initialized);
  await app.logIn();
}

test('an address never keeps the provider of another address', async () => {
  await open();
  // Pasted from a mail, with blanks and a line break
  act(() => app.hook.form.handleAddressChange(` ${hosted}\n`));
  // Checked without waiting: the lookup must count as running from the change itself, not from the
  // first answer.
  expect(app.hook.form.isLookingUp).toBe(true);
  await until(() => !app.hook.form.isLookingUp);
  expect(app.hook.form).toMatchObject({ address: hosted, isHosted: true, providerFound: true });
  expect(app.hook.form.website).toBe('https://harbour.example');
  expect(app.hook.form.providerOptions).toEqual([app.hook.form.selectedProvider]);

  // Holds back just the next ownership request. The one after it, for the unknown address, gets
  // through.
  exchange.control.addFault({ method: OWNERSHIP, isHeld: true, once: true });
  act(() => app.hook.form.handleAddressChange(stored));
  // The former provider must be gone at once, before any answer for the new address.
  expect(app.hook.form).toMatchObject({ selectedProvider: null, website: '', providerFound: null, isLookingUp: true });
  // The first request was for `hosted`. Waiting for the second makes sure that the lookup of
  // `stored` is under way when the address changes again.
  await until(() => exchange.control.requests({ method: OWNERSHIP }).length === 2);
  act(() => app.hook.form.handleAddressChange(unknown));
  // Releases the late answer for `stored`, which must not put its provider on the unknown address.
  exchange.control.clearFaults({ method: OWNERSHIP });
  await until(() => !app.hook.form.isLookingUp);
  expect(app.hook.form).toMatchObject({ address: unknown, isHosted: false, providerFound: false });
  expect(app.hook.form.selectedProvider?.did).toBe('other');
  expect(app.hook.form.providerOptions.map(({ name }) => name)).toEqual([
    'Northwind Exchange',
    'Harbour Custody',
    'Meridian Bank',
    'Other',
  ]);
});

test('a stored entry fills the form once, without overwriting typed text, and keeps its provider if the lookup fails', async () => {
  await open(unknown);
  const entry = {
    account: 'trader',
    address: unknown,
    personal: false,
    beneficiary_first_name: 'Anna',
    beneficiary_last_name: 'Smith',
    beneficiary_vasp_name: 'Meridian Bank',
    beneficiary_vasp_did: 'did:ethr:0x03',
  };
  exchange.control.setAddress(entry);
  // Without the list of providers, the form has to build the provider from the name and `did` in
  // the entry.
  exchange.control.addFault({ method: 'private/vasps', error: { code: 11051, message: 'maintenance' } });
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Keeps the book from arriving until a first name has been typed.
  exchange.control.addFault({ method: BOOK, isHeld: true });
  act(() => void app.hook.book.initAddressBook());
  act(() => app.hook.form.setState({ firstName: 'Maria' }));
  exchange.control.clearFaults({ method: BOOK });
  await until(() => app.hook.form.selectedProvider);
  // "Maria" was typed and stays, while the untouched last name comes from the entry. The form is
  // hosted because the entry names a provider.
  expect(app.hook.form).toMatchObject({
    ...{ firstName: 'Maria', lastName: 'Smith', isPersonal: false, isHosted: true },
    selectedProvider: { did: 'did:ethr:0x03', name: 'Meridian Bank' },
  });

  exchange.control.setAddress({ ...entry, beneficiary_last_name: 'Jones' });
  await act(async () => void (await app.hook.book.initAddressBook()));
  // Proves that the new entry has reached the book, so the unchanged "Smith" below shows that the
  // form is filled just once.
  expect(app.hook.book.addressMap[unknown]?.beneficiary_last_name).toBe('Jones');
  expect(app.hook.form.lastName).toBe('Smith');
  jest.restoreAllMocks();
});
