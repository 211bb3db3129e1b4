/*
 * Runs the two order history hooks against a fake exchange that answers page requests from plain
 * numbers. `openOrders` logs in, renders the hook, waits for the first page and returns the list
 * with a log of the requests. Tests then page back with `loadMore`, push channel reports with
 * `notify`, and compare the listed ids with an unbroken countdown. The trigger order test brings
 * its own answers, as its entries carry other ids.
 */
import { act, renderHook } from '@testing-library/react';
import type { OrderHistoryParams } from '../../api-client/methods/trading';
import type { OrderRecord } from '../../api-client/types/orders';
import { createTestApp } from '../../testing/createTestApp';
import { useOrderHistoryForCurrency } from './useOrderHistoryForCurrency';
import { useTriggerOrderHistoryForCurrency } from './useTriggerOrderHistoryForCurrency';

const order = (id: number, changes: Partial<OrderRecord> = {}) =>
  ({
    order_id: `${id}`,
    order_type: 'limit',
    order_state: 'filled',
    filled_amount: 10,
    last_update_timestamp: id,
    ...changes,
  }) as OrderRecord;

/** The numbers from `newest` down to `oldest`. */
const down = (newest: number, oldest: number) =>
  Array.from({ length: newest - oldest + 1 }, (_, index) => newest - index);

/**
 * `isRepeating` lets historical answers include the recent orders again; `hasLastToken` decides
 * whether a page with nothing after it still carries a continuation.
 */
type Account = { newest: number; firstRecent?: number; isRepeating?: boolean; hasLastToken?: boolean };

/** An account with orders 1 to `newest`, of which those from `firstRecent` on count as recent. */
async function openOrders(account: Account) {
  const { firstRecent = 1, isRepeating = false, hasLastToken = true } = account;
  const asked: object[] = [];
  const app = createTestApp({
    'private/get_order_history_by_currency': (params: OrderHistoryParams) => {
      // Read on each request, so a test can raise `newest` on its account object later and the
      // next answer has the new orders.
      const { newest } = account;
      const { count = 0, historical, continuation, include_unfilled } = params;
      asked.push({ count, historical, continuation, include_unfilled });
      const last = historical && !isRepeating ? firstRecent - 1 : newest;
      // With 60 orders and `firstRecent` 54, the recent ids are 60 to 54 and the historical ones
      // 53 to 1. A start below the end gives a length of zero or less, which `Array.from` turns
      // into an empty list.
      const ids = down(Math.min(Number(continuation ?? newest), last), historical ? 1 : firstRecent);
      const page = ids.slice(0, count);
      const oldest = page.at(-1);
      // The token is the next id to list: 53 after a page that ends with 54. An empty page hands
      // back the position it was asked for.
      const next = oldest ? oldest - 1 : (continuation ?? newest);
      return {
        orders: page.map((id) => order(id)),
        continuation: hasLastToken || ids.length > count ? `${next}` : null,
      };
    },
  });
  await app.logIn();
  const { result } = renderHook(() => useOrderHistoryForCurrency({ kind: 'ALL', currency: 'BTC' }), app);
  await act(async () => {});
  return { app, asked, result, shown: () => result.current.rows.map(({ order_id }) => Number(order_id)) };
}

test.each([
  { name: 'a short recent page', newest: 60, firstRecent: 54 },
  { name: 'a full last recent page', newest: 70, firstRecent: 31 },
  { name: 'no recent orders', newest: 30, firstRecent: 31 },
])('the list goes back to the oldest order, each listed once, after $name', async (account) => {
  for (const isRepeating of [false, true]) {
    for (const hasLastToken of [true, false]) {
      const { result, shown } = await openOrders({ ...account, isRepeating, hasLastToken });
      while (result.current.hasMore) {
        const before = shown().length;
        await act(() => result.current.loadMore());
        // Otherwise the end of the list would not be reached again
        if (result.current.hasMore) expect(shown().length).toBeGreaterThan(before);
      }
      expect(shown()).toEqual(down(account.newest, 1));
    }
  }
});

test('a short recent page is filled up with older orders that have filled', async () => {
  // Seven recent orders, 60 to 54, leave 13 of the 20 places free, so the historical request asks
  // for 13 from 53 on. `toEqual` ignores the undefined `continuation` of the first request.
  const { asked } = await openOrders({ newest: 60, firstRecent: 54 });
  expect(asked).toEqual([
    { count: 20, historical: false, include_unfilled: true },
    { count: 13, historical: true, include_unfilled: false, continuation: '53' },
  ]);
});

test('a reported order replaces its older report, if it belongs to the history', async () => {
  const { app, result, shown } = await openOrders({ newest: 3 });
  const filled = (amount: number) => order(4, { order_state: 'open', filled_amount: amount, last_update_timestamp: 9 });
  // Order 5 is open without a fill and 7 is a trigger order, so neither is listed; of the two
  // reports on 4, the later one counts although both have timestamp 9.
  app.notify('user.orders.any.BTC.100ms', [
    filled(1),
    order(5, { order_state: 'open', filled_amount: 0 }),
    order(6, { order_state: 'cancelled', filled_amount: 0 }),
    order(7, { order_type: 'take_market' }),
    filled(2),
  ]);
  expect(shown()).toEqual([4, 6, 3, 2, 1]);
  expect(result.current.rows[0]).toMatchObject({ filled_amount: 2 });
  app.notify('user.orders.any.BTC.100ms', [order(6, { last_update_timestamp: 10 })]);
  expect(shown()).toEqual([6, 4, 3, 2, 1]);
  await app.logOut();
  expect(shown()).toEqual([]);
});

test('loaded pages stay through a break, and no order is missing afterwards', async () => {
  const account = { newest: 60 };
  const { app, result, shown } = await openOrders(account);
  await act(() => result.current.loadMore());
  account.newest = 62;
  await app.regain('user.orders.any.BTC.100ms');
  expect(shown()).toEqual(down(62, 21));
  // The 20 orders left, 20 to 1, fit one page, so this load must go on below 21 and not start over
  // from the refreshed top.
  await act(() => result.current.loadMore());
  expect(shown()).toEqual(down(62, 1));
});

test('trigger orders are listed once they have ended, and so are the orders that they placed', async () => {
  const asked: unknown[] = [];
  const app = createTestApp({
    'private/get_trigger_order_history': ({ continuation }: { continuation?: string }) => {
      asked.push(continuation);
      const { order_id, ...entry } = order(continuation ? 1 : 2, { order_state: 'cancelled' });
      return { entries: [{ ...entry, trigger_order_id: `S${order_id}` }], continuation: continuation ? null : 'next' };
    },
  });
  await app.logIn();
  const { result } = renderHook(() => useTriggerOrderHistoryForCurrency({ currency: 'BTC' }), app);
  const report = (...orders: OrderRecord[]) => app.notify('user.orders.future.BTC.100ms', orders);
  const shown = () =>
    result.current.rows.map(({ order_id, trigger_order_id, order_type, order_state }) =>
      [order_id, trigger_order_id, order_type, order_state].join(' ').trim(),
    );
  await act(async () => {});
  await act(() => result.current.loadMore());
  await act(() => result.current.loadMore());
  expect(asked).toEqual([undefined, 'next']);
  expect(shown()).toEqual(['S2 limit cancelled', 'S1 limit cancelled']);

  const stop = { order_id: 'S3', order_type: 'stop_limit' } as const;
  // The untriggered report adds no row but records S3 as waiting, which the later report of the
  // placed order needs.
  report(order(3, { ...stop, order_state: 'untriggered' }), order(4));
  expect(shown()).toHaveLength(2);
  report(order(3, { ...stop, order_state: 'triggered' }));
  const placed = order(5, { trigger_order_id: 'S3', order_state: 'open' });
  report(placed);
  // The first report of the placed order used up the waiting id, so its fill adds no further entry
  // and the row keeps `triggered`.
  report({ ...placed, order_state: 'filled' });
  expect(shown().slice(0, 3)).toEqual(['5 S3 limit triggered', 'S3 limit triggered', 'S2 limit cancelled']);
});
