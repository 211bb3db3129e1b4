import { act } from '@testing-library/react';
import { useState } from 'react';
import type { RunningExchange } from '../../../local-exchange/server';
import { addressFor } from '../../../local-exchange/wallet/addresses';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { useAddressBook } from '../address-book/useAddressBook';
import { useTransfer } from './useTransfer';

jest.mock('../../navigation/routes', () => ({
  ...jest.requireActual('../../navigation/routes'),
  useAppNavigation: () => ({}),
}));

const BETWEEN_OWN = 'private/submit_transfer_between_subaccounts';
const FEE_BALANCE = 'private/transfer_fee_balance';
const TO_USER = 'private/submit_transfer_to_user';
const SUBSCRIBE = { method: 'private/subscribe', channel: 'user.portfolio.*' };

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useForm>>;

function useForm() {
  const [currency, setCurrency] = useState('USDT');
  const book = useAddressBook({ currency, addressType: 'transfer' });
  return { ...useTransfer({ currency, selectedAddress: book.selectedAddress }), book, setCurrency };
}

const idOf = (name: string) => {
  const found = app.hook.sourceSubaccountsOptions.find(({ label }) => label === name);
  if (!found) throw new Error(`No account ${name}`);
  return found.value;
};
const set: StartedApp<ReturnType<typeof useForm>>['hook']['setState'] = (key, value) =>
  act(() => app.hook.setState(key, value));
const enter = (text: string) => act(() => app.hook.changeAmount(text));
const press = () => act(() => app.hook.onTransfer());
const sent = () =>
  [BETWEEN_OWN, FEE_BALANCE, TO_USER].flatMap((method) =>
    exchange.control.requests({ method }).map(({ params }) => [method, params]),
  );

beforeEach(async () => {
  MMKVStorage.clearAll();
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  exchange.control.setBalance({ account: 'trader_hedge', currency: 'USDT', amount: 300.5 });
  app = startApp(exchange, useForm);
  await until(() => app.status.initialized);
  await app.logIn();
  await until(() => app.hook.sourceSubaccountsOptions.length);
});

afterEach(() => jest.restoreAllMocks());

test("a transfer needs the source's balance and can't exceed it", async () => {
  const [main, hedge] = [idOf('trader'), idOf('trader_hedge')];
  set('source', main);
  set('destination', hedge);
  await until(() => app.hook.balanceState);
  enter('9000');
  expect(app.hook).toMatchObject({ amount: '9000', transferBtnDisabled: false });

  exchange.control.addFault({ ...SUBSCRIBE, isIgnored: true });
  set('source', hedge);
  expect(app.hook.state.destination).toBeUndefined();
  set('destination', main);
  enter('9000');
  expect(app.hook).toMatchObject({ balanceState: undefined, transferBtnDisabled: true });
  await press();
  act(() => app.hook.setCurrency('BTC'));
  act(() => app.hook.setCurrency('USDT'));
  expect(app.hook).toMatchObject({ balanceState: undefined, amount: '' });

  exchange.control.clearFaults(SUBSCRIBE);
  exchange.control.dropConnections();
  await until(() => app.hook.balanceState);
  enter('9000');
  expect(app.hook.amount).toBe('300.500000');
  exchange.control.setBalance({ account: 'trader_hedge', currency: 'USDT', amount: 20 });
  await until(() => app.hook.amount === '20.000000');
  await press();
  expect(sent()).toEqual([[BETWEEN_OWN, { currency: 'USDT', amount: 20, source: hedge, destination: main }]]);
  expect(app.hook.amount).toBe('');
});

test('the kind of transfer decides the recipient and the paying account', async () => {
  const address = addressFor('USDT', '1101');
  const friend = { type: 'transfer', address, label: 'Friend', requires_confirmation: true } as const;
  exchange.control.setAddress({ account: 'trader', currency: 'USDT', ...friend });
  exchange.control.setFeeBalance({ account: 'trader_hedge', currency: 'USDT', amount: 7 });
  const accounts = { source: idOf('trader_hedge'), destination: idOf('trader') };
  set('source', accounts.source);
  set('destination', accounts.destination);
  await until(() => app.hook.balanceState?.feeBalance === 7);
  enter('200');

  set('transferType', 'otherZolvantAccount');
  await until(() => app.hook.balanceState);
  expect(app.hook).toMatchObject({ balanceState: { available: 10_000 }, amount: '' });
  enter('400');
  await press();
  await act(() => app.hook.book.initAddressBook());
  act(() => app.hook.book.onSelectAddress({ address, label: '' }));
  expect(app.hook.transferBtnDisabled).toBe(false);

  set('transferType', 'feeBalance');
  await until(() => app.hook.balanceState);
  enter('200');
  expect(app.hook.amount).toBe('7.000000');
  await press();
  set('transferType', 'subaccount');
  enter('200');
  await press();
  set('transferType', 'otherZolvantAccount');
  enter('400');
  await act(async () => void (await Promise.all([app.hook.onTransfer(), app.hook.onTransfer()])));
  expect(sent()).toEqual([
    [BETWEEN_OWN, { currency: 'USDT', amount: 200, ...accounts }],
    [FEE_BALANCE, { currency: 'USDT', amount: 7, ...accounts }],
    [TO_USER, { currency: 'USDT', amount: 400, destination: address }],
  ]);
  await until(() => app.toasts[0] === 'Transfer request to Friend is waiting for confirmation in your mailbox');
});

test('a transfer without an answer is not sent again, and the form shows the new balance', async () => {
  exchange.control.freeze({});
  set('source', idOf('trader'));
  set('destination', idOf('trader_hedge'));
  await until(() => app.hook.balanceState);
  enter('4000');
  exchange.control.addFault({ method: BETWEEN_OWN, isLost: true, once: true });
  act(() => void app.hook.onTransfer());
  await until(() => sent().length === 1);
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  exchange.control.setBalance({ account: 'trader', currency: 'USDT', amount: 5500 });
  exchange.control.clearFaults();
  await until(() => app.toasts[0]?.startsWith('No answer came to your request.'));
  expect(app.hook).toMatchObject({ balanceState: { available: 5500 }, amount: '', transferBtnDisabled: true });
  expect(sent()).toHaveLength(1);
});
