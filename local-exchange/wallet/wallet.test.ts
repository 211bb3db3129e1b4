/** @jest-environment node */
import type { AccountSummaryRecord } from '../../src/api-client/types/account.ts';
import type { JsonRpcError } from '../../src/api-client/types/errors.ts';
import type { TokenSetRecord } from '../../src/api-client/types/tokens.ts';
import type { AddressBookEntryRecord, DepositRecord, WithdrawalRecord } from '../../src/api-client/types/wallet.ts';
import { type RunningExchange, startExchange } from '../server.ts';
import { addressFor } from './addresses.ts';

const HOUR = 3600 * 1000;
const currency = 'SOL';
const address = addressFor(currency, 'test');
const entry = { currency, address, type: 'withdrawal', label: 'Test', personal: true, agreed: true };

let exchange: RunningExchange;
let tokens: TokenSetRecord;

beforeAll(async () => {
  exchange = await startExchange({ markets: { strikes: 3 } });
  tokens = exchange.control.startSession({ account: 'srp_user', name: 'test' }).tokens;
});
afterAll(() => exchange.close());

async function ask<Result>(method: string, params: object = {}): Promise<{ result: Result; error?: JsonRpcError }> {
  const response = await fetch(`${exchange.url}/api/v2`, {
    method: 'POST',
    headers: { authorization: `Bearer ${tokens.access_token}` },
    body: JSON.stringify({ method, params }),
  });
  return response.json();
}
const reasonOf = async (method: string, params: object) => {
  const { error } = await ask(method, params);
  return (error?.data as { reason?: string } | undefined)?.reason ?? error?.message;
};
const funds = async () => {
  const { result } = await ask<AccountSummaryRecord>('private/get_account_summary', { currency });
  return [result.balance, result.available_withdrawal_funds, result.locked_balance];
};
const withdraw = (amount: number) => ask<WithdrawalRecord>('private/withdraw', { ...entry, amount, priority: 'high' });
const latest = async () => {
  const { result } = await ask<{ data: WithdrawalRecord[] }>('private/get_withdrawals', { currency });
  return result.data[0];
};

test('money goes only to addresses that are known, have waited and were confirmed', async () => {
  expect(await reasonOf('private/withdraw', { ...entry, amount: 1 })).toBe('address_not_in_address_book');
  expect(await reasonOf('private/add_to_address_book', { ...entry, address: 'nowhere' })).toBe('invalid_address');
  await ask('private/add_to_address_book', entry);
  expect(await reasonOf('private/add_to_address_book', entry)).toBe('address_already_exists');
  expect(await reasonOf('private/withdraw', { ...entry, amount: 1 })).toBe('address_not_ready');

  exchange.control.moveClock({ ms: 2 * HOUR });
  tokens = exchange.control.startSession({ account: 'srp_user', name: 'test' }).tokens;
  const { result: book } = await ask<AddressBookEntryRecord[]>('private/get_address_book', entry);
  expect(book).toMatchObject([{ address, label: 'Test', status: 'confirmed', requires_confirmation: true }]);
  expect(await reasonOf('private/withdraw', { ...entry, amount: 0.001 })).toBe('value too small: 0.002');
  expect(await reasonOf('private/withdraw', { ...entry, amount: 200, priority: 'high' })).toBe('not_enough_funds');
  expect(await funds()).toEqual([200, 200, 0]);

  // The fee is 0.001, half as much again for the high priority
  expect((await withdraw(50)).result).toMatchObject({ amount: 50, fee: 0.0015, state: 'unconfirmed' });
  expect(await funds()).toEqual([149.9985, 149.9985, 0]);
  const [first] = exchange.control.mails({ to: 'srp@zolvant.example' });
  expect([first?.link, first?.refusalLink]).toEqual([
    `/?action=withdraw&code=${first?.code}`,
    `/?action=withdraw_cancel&code=${first?.code}`,
  ]);
  await ask('public/confirm_withdrawal', { code: first?.code, approve: true });
  expect(await latest()).toMatchObject({ state: 'confirmed' });
  for (let step = 0; step < 3; step++) exchange.control.moveClock({ ms: 5000 });
  expect(await latest()).toMatchObject({ state: 'completed', transaction_id: expect.any(String) });

  await withdraw(100);
  const mail = exchange.control.mails({ to: 'srp@zolvant.example' }).at(-1);
  await ask('public/confirm_withdrawal', { code: mail?.code, approve: false });
  expect(await latest()).toMatchObject({ state: 'cancelled' });
  expect(await funds()).toEqual([149.9985, 149.9985, 0]);
  expect(await reasonOf('public/confirm_withdrawal', { code: mail?.code, approve: true })).toBe(
    'withdrawal_is_cancelled',
  );
});

test('a deposit without its sender stays locked until the user names him', async () => {
  const [balance = 0] = await funds();
  const clearance_state = 'pending_user_input';
  const deposit = exchange.control.receiveDeposit({ account: 'srp_user', currency, amount: 10, clearance_state });
  expect(await funds()).toEqual([balance + 10, balance, 10]);
  expect((await ask('private/get_missing_info_deposits_currencies')).result).toEqual([currency]);

  const deposit_id = { currency, address: deposit.address, tx_hash: deposit.transaction_id, user_id: 1101 };
  expect(await reasonOf('private/set_clearance_originator', { deposit_id, originator: { first_name: '' } })).toBe(
    'incomplete',
  );
  await ask('private/set_clearance_originator', { deposit_id, originator: { is_personal: true } });
  expect((await ask('private/get_missing_info_deposits_currencies')).result).toEqual([]);
  exchange.control.moveClock({ ms: 5000 });
  const { result } = await ask<{ data: DepositRecord[] }>('private/get_deposits', { currency });
  expect(result.data).toMatchObject([{ clearance_state: 'success' }]);
  expect(await funds()).toEqual([balance + 10, balance + 10, 0]);
});
