/*
 * Runs the deposit and withdrawal histories against a local exchange, through the app's real
 * client. The first test mixes paging with live messages and a failed page; the second follows one
 * opened record through an update, a new note and a reset. Before each test, a new exchange is
 * filled, the app logs in, and both first pages have arrived.
 */
import { act } from '@testing-library/react';
import type { RunningExchange } from '../../../local-exchange/server';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { depositKey, useDepositHistory } from './useDepositHistory';
import { useOpenedRecord } from './useOpenedRecord';
import { useWithdrawalsHistory } from './useWithdrawalsHistory';

const DEPOSITS = 'private/get_deposits';
const WITHDRAWALS = 'private/get_withdrawals';
const account = 'trader';

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useHistories>>;

/**
 * Calls the hooks together, so that the opened record sees each change of the same deposit list.
 * The small page of 5 makes 11 deposits span several pages.
 */
function useHistories() {
  const deposits = useDepositHistory('BTC', 5);
  const [opened, open] = useOpenedRecord(deposits.deposits, depositKey);
  return { deposits, withdrawals: useWithdrawalsHistory('BTC'), opened, open };
}

beforeEach(async () => {
  MMKVStorage.clearAll();
  // Silences these two levels, as the tests cause log output, for example by a failing request.
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  // Must come before the login, so that the first pages already contain these records.
  exchange.control.addWalletHistory({ account, deposits: 11, withdrawals: 24 });
  app = startApp(exchange, useHistories);
  await until(() => app.status.initialized);
  await app.logIn();
  await until(() => app.hook.deposits.deposits.length && app.hook.withdrawals.withdrawals.length);
});

afterEach(() => jest.restoreAllMocks());

/**
 * Loads one page after another, since the end shows only once a page comes back empty.
 */
const loadAll = async () => {
  while (app.hook.withdrawals.hasMore) await act(async () => void (await app.hook.withdrawals.loadWithdrawals()));
  while (app.hook.deposits.hasMore) await act(async () => void (await app.hook.deposits.loadDeposits()));
};
const amounts = () => app.hook.deposits.deposits.map(({ amount }) => amount);

test('a history loads all pages and lists each record once while new ones arrive', async () => {
  // One transaction with two payments
  const payment = { account, transaction_id: 'one' };
  exchange.control.receiveDeposit({ ...payment, address: 'first', amount: 7 });
  exchange.control.receiveDeposit({ ...payment, address: 'second', amount: 8 });
  // The first page of 5 plus the two live payments. The next page still starts at offset 5, so it
  // repeats rows that the new ones have pushed down.
  await until(() => app.hook.deposits.deposits.length === 7);
  // Fails one request only, so the loading below can go on from the same place.
  exchange.control.addFault({ method: DEPOSITS, error: { code: 11051, message: 'maintenance' }, once: true });
  await act(async () => void (await app.hook.deposits.loadDeposits()));
  // An error must not look like the end of the list, or the remaining pages could never be loaded.
  expect(app.hook.deposits).toMatchObject({ error: expect.anything(), hasMore: true });
  expect(amounts()).toHaveLength(7);

  await loadAll();
  // The amounts 0.001 to 0.011 are the 11 added deposits, 7 and 8 the live payments, and 2 one
  // more deposit of this account. Both sides are sorted as strings, which is enough for comparing
  // them.
  expect(amounts().toSorted()).toEqual([...Array.from({ length: 11 }, (_, i) => (i + 1) / 1000), 2, 7, 8].toSorted());
  // The 24 added withdrawals and one more. Counting distinct ids shows that none is missing.
  expect(new Set(app.hook.withdrawals.withdrawals.map(({ id }) => id)).size).toBe(25);
  expect(app.hook.withdrawals.withdrawals.at(-1)?.note).toBe('Savings');

  // Changes one of two payments with the same transaction id. The other must keep its state, which
  // fails if rows are matched by the transaction alone.
  exchange.control.changeDeposit({ ...payment, address: 'second', state: 'rejected' });
  await until(() =>
    app.hook.deposits.deposits.some(({ address, state }) => address === 'second' && state === 'rejected'),
  );
  expect(app.hook.deposits.deposits.find(({ address }) => address === 'first')?.state).toBe('completed');
  // With full pages of 10, 25 rows take four requests, at offsets 0, 10, 20 and 25, the last one
  // empty.
  expect(exchange.control.requests({ method: WITHDRAWALS }).length).toBeLessThan(6);
});

test('the opened record follows updates of its row and keeps its note', async () => {
  const [deposit] = app.hook.deposits.deposits;
  if (!deposit) throw new Error('There is no deposit');
  act(() => app.hook.open(deposit));
  // Keeps the address and transaction id, so the changed record has the same key as the opened
  // one.
  exchange.control.changeDeposit({ account, ...deposit, state: 'replaced', updated_timestamp: Date.now() });
  await until(() => app.hook.opened?.state === 'replaced');
  act(() => app.hook.deposits.change(depositKey(deposit), { note: 'Mine' }));
  expect(app.hook.opened).toMatchObject({ state: 'replaced', note: 'Mine' });
  // Empties the list under the opened record, which must still be there with its note.
  act(() => app.hook.deposits.reset());
  expect(app.hook.opened).toMatchObject({ note: 'Mine' });
});
