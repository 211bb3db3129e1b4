/** @jest-environment node */
import type { TransactionLogPage } from '../../src/api-client/methods/settings.ts';
import type { TransactionLogRecord } from '../../src/api-client/types/records.ts';
import { floatAdd, floatSubs } from '../../src/model/numbers/decimalArithmetic.ts';
import { type RunningExchange, startExchange } from '../server.ts';

let exchange: RunningExchange;
let token: string;

// The session comes from the control actions, so this test doesn't depend on the login methods.
beforeAll(async () => {
  exchange = await startExchange({ markets: { strikes: 3 } });
  token = exchange.control.startSession({ account: 'trader', name: 'test' }).tokens.access_token;
});
afterAll(() => exchange.close());

/**
 * An error answer has no `result` and yields undefined, so a refused request shows up as a failure
 * in the caller.
 */
async function ask<Result>(method: string, params: object): Promise<Result> {
  const response = await fetch(`${exchange.url}/api/v2`, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}` },
    body: JSON.stringify({ method, params }),
  });
  return (await response.json()).result;
}

async function readLog(currency: string): Promise<TransactionLogRecord[]> {
  const logs: TransactionLogRecord[] = [];
  // Undefined in the first request, where JSON leaves it out; afterwards each page names the start
  // of the next, until one has no continuation.
  let continuation: TransactionLogPage['continuation'];
  do {
    const range = { start_timestamp: 0, end_timestamp: 1e13, count: 100 };
    const page = await ask<TransactionLogPage>('private/get_transaction_log', { ...range, currency, continuation });
    logs.push(...page.logs);
    continuation = page.continuation;
  } while (continuation);
  return logs;
}

test('the changes in the log add up to the balance, whatever caused them', async () => {
  const account = 'trader';
  const types = new Set<string>();
  // 46 is twice the 23 entries that `pastBookings` returns.
  exchange.control.addTransactionLog({ account, count: 46 });
  for (const [instrument_name, amount] of [
    ['BTC_USDC', 0.01],
    ['BTC_USDC-PERPETUAL', 0.01],
    ['BTC-PERPETUAL', 5000],
  ] as const) {
    exchange.control.placeOrder({ account, instrument_name, amount, type: 'market', direction: 'sell' });
  }
  exchange.control.receiveDeposit({ account, amount: 1, clearance_state: 'in_progress' });
  for (const currency of ['BTC', 'ETH', 'USDC']) {
    const log = await readLog(currency);
    const { balance } = await ask<{ balance: number }>('private/get_account_summary', { currency });
    // The newest entry comes first, so it must show the present balance.
    expect(log[0]?.balance).toBe(balance);
    // An entry that two pages both contain would make the set smaller than the log.
    expect(new Set(log.map(({ id }) => id)).size).toBe(log.length);
    for (const [index, { change = 0, balance = 0, type }] of log.entries()) {
      types.add(type);
      // Each balance without its own change must be that of the next older entry: 5 after a change
      // of 2 needs 3 below it. The oldest entry must start from 0.
      expect(floatSubs(balance, change)).toBe(log[index + 1]?.balance ?? 0);
    }
    // `toBe` is exact, so the sum needs decimal addition; with plain numbers 0.1 + 0.2 would
    // already miss 0.3.
    expect(log.reduce((sum, { change }) => floatAdd(sum, change), 0)).toBe(balance);
  }
  // Counted over all three currencies. A new type in `pastBookings` changes this number.
  expect(types.size).toBe(20);
});
