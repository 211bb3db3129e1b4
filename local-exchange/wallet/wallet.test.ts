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

test('withdrawals need a saved address whose waiting time is over, and a confirmation by mail', async () => {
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

  // The fee is 0.001, times 1.5 for high priority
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

test('a deposit stays locked until the user has named its sender', async () => {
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

test('transfers move the balances of both sides, and never more than the source has', async () => {
  tokens = exchange.control.startSession({ account: 'trader', name: 'test' }).tokens;
  const { result: accounts } =
    await ask<{ id: number; portfolio: Record<string, { balance: number }> }[]>('private/get_subaccounts');
  const [main = 0, hedge = 0] = accounts.map(({ id }) => id);
  const balances = async () => {
    const { result } = await ask<typeof accounts>('private/get_subaccounts', { with_portfolio: true });
    return result.slice(0, 2).map(({ portfolio }) => portfolio.usdt?.balance);
  };
  expect(await balances()).toEqual([10000, 0]);
  const move = { currency: 'USDT', amount: 2500, source: main, destination: hedge };
  await ask('private/submit_transfer_between_subaccounts', move);
  expect(await balances()).toEqual([7500, 2500]);
  expect(await reasonOf('private/submit_transfer_between_subaccounts', { ...move, amount: 7501 })).toBe(
    'not_enough_funds',
  );
  expect(await reasonOf('private/submit_transfer_between_subaccounts', { ...move, destination: 1101 })).toBe(
    'unknown account',
  );
  const ofMain = tokens;
  const subject = { refresh_token: tokens.refresh_token, subject_id: hedge };
  tokens = (await ask<TokenSetRecord>('public/exchange_token', subject)).result;
  await ask('private/submit_transfer_between_subaccounts', { ...move, amount: 100 });
  tokens = ofMain;

  exchange.control.setFeeBalance({ account: 'trader', currency: 'USDT', amount: 5 });
  await ask('private/transfer_fee_balance', { ...move, amount: 2 });
  const log = { currency: 'USDT', count: 10, start_timestamp: 0, end_timestamp: 1e13, query: 'fee_balance_transfer' };
  expect((await ask('private/get_transaction_log', log)).result).toMatchObject({
    logs: [{ info: { other_user: 'trader_hedge', amount: -2 } }],
    continuation: null,
  });

  const { result: receiver } = await ask<{ address: string }>('private/get_current_deposit_address', {
    currency: 'USDT',
  });
  const friend = { currency: 'USDT', type: 'transfer', label: 'Friend', personal: true, agreed: true };
  expect(await reasonOf('private/add_to_address_book', { ...friend, address: receiver.address })).toBe(
    'address_belongs_to_user',
  );
  const address = addressFor('USDT', '1101');
  await ask('private/add_to_address_book', { ...friend, address });
  await ask('private/submit_transfer_to_user', { currency: 'USDT', amount: 500, destination: address });
  expect(await balances()).toEqual([6900, 2600]);
  expect((await ask('private/get_transfers', { currency: 'USDT' })).result).toMatchObject({
    data: [
      { direction: 'payment', other_side: 'srp_user', amount: 500 },
      { direction: 'payment', other_side: 'trader_hedge', amount: 100 },
      { direction: 'payment', other_side: 'trader_hedge', amount: 2500 },
    ],
  });
});

test('a secondary e-mail address is confirmed by two mails, and a shorter delay applies only later', async () => {
  expect(await reasonOf('private/set_secondary_email', { email: 'trader+2@zolvant.example' })).toBe('not allowed');
  await ask('private/set_secondary_email', { email: 'other@zolvant.example' });
  for (const to of ['trader@zolvant.example', 'other@zolvant.example']) {
    expect((await ask('private/get_secondary_email')).result).toBeNull();
    expect((await ask('private/get_secondary_email_change_status')).result).not.toBeNull();
    await fetch(`${exchange.url}${exchange.control.mails({ to }).at(-1)?.link}`);
  }
  expect((await ask('private/get_secondary_email')).result).toBe('other@zolvant.example');
  expect((await ask('private/get_secondary_email_change_status')).result).toBeNull();

  expect((await ask('private/set_withdrawal_delay', { delay: 3 })).result).toBe('ok');
  expect((await ask('private/set_withdrawal_delay', { delay: 1 })).result).toMatchObject({ value: 3, to: 1 });
  expect((await ask('private/get_withdrawal_delay')).result).toMatchObject({ value: 3, to: 1 });
});
