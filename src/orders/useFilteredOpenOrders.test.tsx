/*
 * Checks the list behind the open orders screens: how margins are loaded, how trailing prices are
 * merged in, and which instruments a filter lets through. `open` renders the hook in a logged-in
 * test app and returns helpers that report orders to the store, advance the fake clock and read
 * one field of each shown order by its id. Timers are fake throughout, so delayed requests go out
 * only when a test moves the time.
 */
import { act, renderHook } from '@testing-library/react';
import type { OrderRecord } from '../api-client/types/orders';
import { order } from '../store/testing/records';
import { userActions } from '../store/user/userSlice';
import { createTestApp } from '../testing/createTestApp';
import type { InstrumentFilter } from '../trading/filters/useInstrumentFilter';
import { useFilteredOpenOrders } from './useFilteredOpenOrders';

const ALL: InstrumentFilter = { expiry: 'ALL', kind: 'ALL', currency: 'ALL', orderType: 'all' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

async function open(filter = ALL, instrument?: string) {
  const asked: string[][] = [];
  const app = createTestApp({
    'private/get_order_margin_by_ids': ({ ids }: { ids: string[] }) => {
      asked.push(ids);
      // The margin is the number of the request that loaded it. Orders 2 and 3 both showing 2
      // therefore proves that they shared the second request.
      return ids.map((order_id) => ({ order_id, initial_margin: asked.length }));
    },
  });
  await app.logIn();
  const { result } = renderHook(() => useFilteredOpenOrders(filter, instrument), app);
  return {
    app,
    asked,
    report: (...orders: OrderRecord[]) => act(async () => void app.store.dispatch(userActions.updateOrders(orders))),
    wait: () => act(() => jest.advanceTimersByTimeAsync(5_000)),
    shown: <Field extends keyof OrderRecord>(field: Field) =>
      Object.fromEntries(result.current.map((shown) => [shown.order_id, shown[field]])),
  };
}

test('margins are loaded for orders that arrive in a burst, and for edited ones', async () => {
  const { asked, report, wait, shown } = await open();
  await wait();
  await report(order('1'));
  await report(order('2'));
  await report(order('3'));
  // After a quiet time, the first order is asked for at once. The two that follow wait and go out
  // together.
  expect(asked).toEqual([['1']]);
  await wait();
  expect(asked.slice(1)).toEqual([['2', '3']]);
  expect(shown('initial_margin')).toEqual({ 1: 1, 2: 2, 3: 2 });

  // The edit has a newer timestamp, and its margin must be loaded again although the id is already
  // known.
  await report(order('2', { price: 60_000, last_update_timestamp: 2 }));
  await wait();
  expect(asked.slice(2)).toEqual([['2']]);
});

test('a trailing price stays until its own order is reported again', async () => {
  const trailing = (fields: Partial<OrderRecord>) =>
    order('trail', { order_type: 'trailing_stop', order_state: 'untriggered', trigger_price: 100, ...fields });
  const { app, report, shown } = await open();
  await report(trailing({}));
  // The id `other` belongs to no order in the store and must not add one to the list.
  app.notify('user.trailing_orders.trigger_price.any', { trail: 110, other: 5 });
  expect(shown('trigger_price')).toEqual({ trail: 110 });
  // A report of another order must leave the 110 in place, although the exchange hasn't repeated
  // it.
  await report(order('stop', { order_type: 'stop_limit', order_state: 'untriggered', trigger_price: 7 }));
  expect(shown('trigger_price')).toEqual({ trail: 110, stop: 7 });
  // The new record replaces the one that the 110 was kept for, so its own price of 120 counts.
  await report(trailing({ trigger_price: 120, last_update_timestamp: 2 }));
  expect(shown('trigger_price')).toEqual({ trail: 120, stop: 7 });
});

const TRAILING = { order_type: 'trailing_stop', order_state: 'untriggered', trigger_price: 100 } as const;

test('a trailing price follows the market while another screen has the focus', async () => {
  const { app, report, shown } = await open();
  await report(order('trail', TRAILING));
  app.setFocus(false);
  app.notify('user.trailing_orders.trigger_price.any', { trail: 110 });
  app.setFocus(true);
  expect(shown('trigger_price')).toEqual({ trail: 110 });
});

test('a list that opens later shows the current prices of its trailing orders', async () => {
  const app = createTestApp({ 'private/get_open_orders': [order('trail', { ...TRAILING, trigger_price: 130 })] });
  await app.logIn();
  // The store holds the outdated price of 100 before the hook is rendered. Finding a trailing
  // order there makes the hook load the orders again, which brings 130.
  app.store.dispatch(userActions.updateOrders([order('trail', TRAILING)]));
  const { result } = renderHook(() => useFilteredOpenOrders(ALL), app);
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current[0]?.trigger_price).toBe(130);
});

const NAMES = [
  'BTC-PERPETUAL',
  'BTC_USDC-PERPETUAL',
  'BTC_USDC',
  'USDC_USDT',
  'BTC-26JUN26-100000-C',
  'BTC-FS-26JUN26_PERP',
];

// FUTURES_SPREADS matches none of the kinds that the hook compares with, so nothing is listed.
// With an instrument, its combos are listed too.
test.each([
  [{ kind: 'FUTURE' }, undefined, ['BTC-PERPETUAL', 'BTC_USDC-PERPETUAL']],
  [{ kind: 'OPTION', currency: 'BTC' }, undefined, ['BTC-26JUN26-100000-C']],
  [{ kind: 'COMBO' }, undefined, ['BTC-FS-26JUN26_PERP']],
  [{ kind: 'FUTURES_SPREADS' }, undefined, []],
  [{ currency: 'USDC' }, undefined, ['BTC_USDC-PERPETUAL', 'BTC_USDC', 'USDC_USDT']],
  [{}, 'BTC-PERPETUAL', ['BTC-PERPETUAL', 'BTC-FS-26JUN26_PERP']],
] as const)('%j %s lists orders in %j', async (filter, instrument, expected) => {
  const { report, shown } = await open({ ...ALL, ...filter }, instrument);
  // The ids are the indexes in `NAMES`. Objects list such keys in ascending order, so the expected
  // names follow `NAMES` and say nothing about the order of the list.
  await report(...NAMES.map((instrument_name, index) => order(`${index}`, { instrument_name })));
  expect(Object.values(shown('instrument_name'))).toEqual(expected);
});
