/*
 * Runs the deposit address hook inside a started app against a local test exchange. Faults
 * injected into that exchange hold back or refuse answers, which makes the order of events
 * predictable. Every test starts logged in, with the BTC address already loaded.
 */
import { act } from '@testing-library/react';
import { useState } from 'react';
import type { RunningExchange } from '../../../local-exchange/server';
import { addressFor } from '../../../local-exchange/wallet/addresses';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { useDepositAddress } from './useDepositAddress';

const READ = 'private/get_current_deposit_address';
const CREATE = 'private/create_deposit_address';

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useAddress>>;

/**
 * Keeps the currency in state, so that a test can switch it while the same hook instance stays
 * mounted, as the deposit screen does.
 */
function useAddress() {
  const [currency, setCurrency] = useState('BTC');
  return { ...useDepositAddress(currency), setCurrency };
}

const sent = (method: string) => exchange.control.requests({ method }).length;
const create = () => act(() => app.hook.getNewAddress());

beforeEach(async () => {
  MMKVStorage.clearAll();
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  app = startApp(exchange, useAddress);
  await until(() => app.status.initialized);
  await app.logIn();
  await until(() => app.hook.depositAddress);
});

afterEach(() => jest.restoreAllMocks());

test('a late answer never shows an address for another currency', async () => {
  act(() => app.hook.setCurrency('XRP'));
  await until(() => app.hook.hasNone);
  // Holding both methods keeps the creation for XRP open during the switch and the ETH address
  // unloaded after it.
  for (const method of [READ, CREATE]) exchange.control.addFault({ method, isHeld: true });
  const creation = app.hook.getNewAddress();
  await until(() => sent(CREATE) === 1);
  act(() => app.hook.setCurrency('ETH'));
  expect(app.hook).toMatchObject({ depositAddress: '', hasNone: false });
  exchange.control.clearFaults({ method: CREATE });
  await act(() => creation);
  // The creation for XRP has now finished, but its answer must not appear under ETH, whose own
  // read is still held.
  expect(app.hook.depositAddress).toBe('');
  exchange.control.clearFaults({});
  await until(() => app.hook.depositAddress);
  // Compared in lower case because the hook adds a checksum to ETH addresses.
  expect(app.hook.depositAddress.toLowerCase()).toBe(addressFor('ETH', '1001'));
  expect(app.toasts).toEqual([]);

  // The creation did succeed on the exchange, so switching back finds the address.
  act(() => app.hook.setCurrency('XRP'));
  await until(() => app.hook.depositAddress === addressFor('XRP', '1001'));
});

test('a new address is offered once the exchange has confirmed that there is none', async () => {
  exchange.control.addFault({ method: READ, error: { code: 11051, message: 'maintenance' }, once: true });
  act(() => app.hook.setCurrency('XRP'));
  // The first read was for BTC during the setup, the second is the refused one for XRP.
  await until(() => sent(READ) === 2);
  await act(() => app.client.getTicker({ instrument_name: 'BTC-PERPETUAL' }));
  // A failed read leaves the value unset, which is not the same as an empty address.
  expect(app.hook.hasNone).toBe(false);
  await act(async () => void (await app.hook.getAddress()));
  expect(app.hook.hasNone).toBe(true);

  await create();
  expect(app.hook).toMatchObject({ depositAddress: addressFor('XRP', '1001'), hasNone: false });
  // This second creation is refused by the daily limit, and the address from the first must
  // survive it.
  await create();
  expect(app.hook.depositAddress).toBe(addressFor('XRP', '1001'));
  exchange.control.setVerified({ account: 'trader', verified: false });
  await create();
  await until(() => app.toasts.length === 4);
  expect(app.toasts.toSorted()).toEqual([
    'A new deposit address can be created once per day.',
    'Creation of new deposit addresses is not available until verification is done.',
    'New Deposit Address created',
    'System is under maintenance.',
  ]);
});
