/*
 * Exercises the address book hook inside a started app that talks to a local exchange. Through
 * `exchange.control` the tests change addresses, inject faults and count requests, then compare
 * what the hook returns and which toasts appeared. Each test gets cleared storage, a new exchange
 * and a logged-in app, and has to load the book itself before it can select or remove anything.
 */
import { act } from '@testing-library/react';
import { useState } from 'react';
import type { RunningExchange } from '../../../local-exchange/server';
import { addressFor } from '../../../local-exchange/wallet/addresses';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { useAddressBook } from './useAddressBook';

jest.mock('../../navigation/routes', () => ({
  ...jest.requireActual('../../navigation/routes'),
  // An empty object is enough, as the tests only take paths that don't navigate. A test that opens
  // the form would fail on the missing `navigate`.
  useAppNavigation: () => ({}),
}));

const BOOK = 'private/get_address_book';
const REMOVE = 'private/remove_from_address_book';
const address = addressFor('BTC', 'Trading desk');
const refusal = { code: 11051, message: 'maintenance' };

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useBook>>;

/**
 * Holds the currency in state, so that a test can switch it while the same hook stays mounted.
 */
function useBook() {
  const [currency, setCurrency] = useState('BTC');
  return { ...useAddressBook({ currency, addressType: 'withdrawal' }), setCurrency };
}

const load = () => act(async () => void (await app.hook.initAddressBook()));
const labels = () => app.hook.addressBook.map(({ label }) => label);

beforeEach(async () => {
  MMKVStorage.clearAll();
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  app = startApp(exchange, useBook);
  await until(() => app.status.initialized);
  await app.logIn();
});

afterEach(() => jest.restoreAllMocks());

test('an address is selected only while it can receive funds', async () => {
  await load();
  act(() => app.hook.onSelectAddress({ address, label: '' }));
  expect(app.hook.selectedAddress?.label).toBe('Trading desk');
  // Each change makes `canReceiveFunds` false for another reason. The third has the status "ready"
  // and is still refused, because information is required.
  for (const change of [{ status: 'waiting' }, { status: 'admin_locked' }, { status: 'ready', info_required: true }]) {
    exchange.control.setAddress({ account: 'trader', address, ...change });
    await load();
    expect(app.hook.selectedAddress).toBeUndefined();
  }
  // The loop left the status at "ready", so clearing this flag is enough. The label comes back
  // without a second selection, since the hook kept the address through the reloads.
  exchange.control.setAddress({ account: 'trader', address, info_required: false });
  await load();
  expect(app.hook.selectedAddress?.label).toBe('Trading desk');
});

test('the address book belongs to the currency, and a failed load keeps its entries', async () => {
  exchange.control.addFault({ method: BOOK, error: refusal, once: true });
  await load();
  expect(app.hook).toMatchObject({ addressBook: [], status: 'failed' });

  exchange.control.addFault({ method: BOOK, isHeld: true, once: true });
  act(() => void app.hook.initAddressBook());
  // The refused load was the first request, so a count of 2 means that the held BTC request has
  // arrived before the currency changes.
  await until(() => exchange.control.requests({ method: BOOK }).length === 2);
  act(() => app.hook.setCurrency('ETH'));
  exchange.control.clearFaults({ method: BOOK });
  await load();
  expect(labels()).toEqual(['Cold storage']);
  exchange.control.addFault({ method: BOOK, error: refusal, once: true });
  await load();
  expect(labels()).toEqual(['Cold storage']);
});

test('a double tap removes an address once, and each outcome shows a toast', async () => {
  await load();
  exchange.control.addFault({ method: REMOVE, error: refusal, once: true });
  expect(await act(() => app.hook.onRemoveAddress(address))).toBe(false);
  // The second call starts before the first one has settled. It resolves to false and adds no
  // toast.
  await act(async () => {
    const first = app.hook.onRemoveAddress(address);
    expect(await app.hook.onRemoveAddress(address)).toBe(false);
    expect(await first).toBe(true);
  });
  expect(labels()).toEqual(['Cold storage', 'Old laptop', 'New phone']);
  // The address has left the book by now, so this call shows an error toast without sending a
  // request.
  await act(() => app.hook.onRemoveAddress(address));
  await until(() => app.toasts.length === 3);
  // The newest toast comes first: the address that no longer exists, then the removal, then the
  // refusal.
  expect(app.toasts).toEqual([
    expect.stringContaining('does not exist'),
    'Address successfully deleted from the address book',
    expect.stringContaining('maintenance'),
  ]);
  // One request was refused and one succeeded; the second tap and the last call sent none.
  expect(exchange.control.requests({ method: REMOVE })).toHaveLength(2);
});
