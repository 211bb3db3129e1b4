/*
 * Runs the withdrawal form hook inside a started app against a local test exchange and checks what
 * the user would see. Before each test, a new exchange and app are started and a user logs in; the
 * tests then share both through module variables. The exchange's controls change balances, hold
 * answers or drop connections, and the tests wait until the hook or the toasts reflect it.
 */
import { act } from '@testing-library/react';
import { useState } from 'react';
import type { RunningExchange } from '../../../local-exchange/server';
import { addressFor } from '../../../local-exchange/wallet/addresses';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import type { AddressBookEntryRecord } from '../../api-client/types/wallet';
import { floatSubs } from '../../model/numbers/decimalArithmetic';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { useWithdrawal } from './useWithdrawal';

const account = 'trader';

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useForm>>;

jest.mock('../../navigation/routes', () => ({
  ...jest.requireActual('../../navigation/routes'),
  // The hook asks for the focus once a withdrawal turns out unconfirmed. Being focused, it shows
  // no toast about the e-mail.
  useAppNavigation: () => ({ isFocused: () => true }),
}));

/**
 * Keeps label and currency in state, so that a test can change the hook's inputs while it is
 * mounted. The label only selects the address.
 */
function useForm() {
  const [label, setLabel] = useState('Trading desk');
  const [currency, setCurrency] = useState('BTC');
  const selectedAddress = { address: addressFor('BTC', label) } as AddressBookEntryRecord;
  return { ...useWithdrawal({ currency, selectedAddress }), setLabel, setCurrency };
}

const type = (amount: string) => act(() => app.hook.changeAmount(amount));

beforeEach(async () => {
  MMKVStorage.clearAll();
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  exchange.control.freeze({});
  app = startApp(exchange, useForm);
  await until(() => app.status.initialized);
  await app.logIn();
});
afterEach(() => jest.restoreAllMocks());

test('the fee keeps its priority after a reconnect, and reduces the maximum amount', async () => {
  const setBalance = async (amount: number) => {
    const before = app.hook.available;
    exchange.control.setBalance({ account, currency: 'BTC', amount });
    // Waits for a change, so setting a balance that leaves the available funds equal would never
    // finish.
    await until(() => app.hook.available !== before);
  };
  await setBalance(2);
  const { available = 0 } = app.hook;
  const fees = [];
  // Three options and four presses: the list wraps round, and the last press leaves the priority
  // at "low", whose fee of 0.00005 the maximum below relies on.
  for (let press = 0; press < 4; press++) {
    fees.push([app.hook.priority, app.hook.withdrawalFee]);
    act(() => app.hook.changePriority());
  }
  expect(fees).toEqual([
    ['high', 0.00015],
    ['low', 0.00005],
    ['mid', 0.0001],
    ['high', 0.00015],
  ]);
  act(() => app.hook.onSetMaxAmount());
  const max = Number(app.hook.amount);
  expect(floatSubs(floatSubs(available, 0.00005), max)).toBeGreaterThanOrEqual(0);
  act(() => app.hook.changePriority());
  expect(Number(app.hook.amount)).toBeCloseTo(max - 0.00005, 8);

  const connections = () => exchange.control.requests({ method: 'public/get_currencies' }).length;
  const before = connections();
  exchange.control.dropConnections();
  // The app may still count as connected just after the drop, so a new request must be seen first.
  await until(() => connections() > before && app.status.connected);
  expect(app.hook.priority).toBe('mid');
});

test('a typed amount stays when the balance falls, also when the field loses the focus', async () => {
  await type('0.50');
  exchange.control.setBalance({ account, currency: 'BTC', amount: 0.3 });
  await until(() => (app.hook.available ?? 1) < 0.5);
  // Equals 0.50 as a number, so the hook applies no maximum, though only 0.3 is left. 0.51 is a
  // new amount and is lowered to fit.
  await type('0.5');
  expect(app.hook.amount).toBe('0.5');
  await type('0.51');
  expect(Number(app.hook.amount)).toBeLessThan(0.3);
});

test.each([
  ['0.00001', 'The amount is too small to withdraw. The minimum withdrawable amount is 0.0002 BTC'],
  ['90', 'Withdrawal would cross daily limit 10.0000 BTC, current withdrawals 0.0000 BTC.'],
])('a refused withdrawal of %s says why, once', async (amount, text) => {
  exchange.control.setBalance({ account, currency: 'BTC', amount: 100 });
  // Until the higher balance has arrived, typing 90 could be cut to the old maximum and never
  // reach the daily limit.
  await until(() => (app.hook.available ?? 0) > 90);
  await type(amount);
  await act(async () => void (await app.hook.onWithdraw()));
  await until(() => app.toasts.length > 0);
  expect(app.toasts).toEqual([text]);
  expect(app.hook.amount).toBe(amount);
});

test('a withdrawal waits for its e-mail to be answered, even while the app is disconnected', async () => {
  act(() => app.hook.setLabel('Cold storage'));
  await type('0.1');
  await act(async () => void (await app.hook.onWithdraw()));
  expect(app.hook.state).toBe('unconfirmed');
  exchange.control.dropConnections();
  exchange.control.changeWithdrawal({ account, id: app.hook.id ?? 0, state: 'confirmed' });
  await until(() => app.hook.state === undefined);
  expect(app.hook.amount).toBe('');
});

test.each([
  { meanwhile: 'the user leaves the field', step: () => type('4.0'), rest: '' },
  { meanwhile: 'the user changes the fee', step: () => act(() => app.hook.changePriority()), rest: '' },
  { meanwhile: 'the user types another amount', step: () => type('0.2'), rest: '0.2' },
])("a second press can't send the same withdrawal again, even if $meanwhile", async ({ step, rest }) => {
  const method = 'private/withdraw';
  exchange.control.addFault({ method, isHeld: true });
  await type('4');
  // Not awaited, since the held answer keeps onWithdraw pending until the fault is cleared.
  await act(async () => void app.hook.onWithdraw());
  // The balance falls before the answer comes, so the step runs when 4 already exceeds the
  // maximum. Both 4.0 and an unchanged 4 still equal the amount sent and are cleared; 0.2 differs
  // and stays.
  await until(() => (app.hook.available ?? 0) < 4);
  await step();
  exchange.control.clearFaults({ method });
  await until(() => app.toasts.length > 0);
  expect([app.toasts, app.hook.amount]).toEqual([['The withdrawal has been ordered.'], rest]);
});

test('closing the e-mail notice keeps the amount typed for another currency', async () => {
  act(() => app.hook.setLabel('Cold storage'));
  await type('0.1');
  await act(async () => void (await app.hook.onWithdraw()));
  // A new currency empties the form but not the sent withdrawal, so the notice for BTC stays open.
  act(() => app.hook.setCurrency('ETH'));
  await type('0.2');
  expect(app.hook.state).toBe('unconfirmed');
  act(() => app.hook.resetWithdrawalState());
  expect([app.hook.state, app.hook.amount]).toEqual([undefined, '0.2']);
});
