/*
 * Checks what the hooks for live prices, tickers, account value and expiries show over time. A
 * test renders a hook in a test app, reports updates on its channels by hand and moves a fake
 * clock, so that expectations can sit on either side of an interval's end. Lost channels, blurs
 * and changed arguments are played in the same way. Two rules recur: a first value shows at once
 * while later ones wait, and a value that belongs to other arguments is not shown.
 */
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import type { AccountSummaryRecord } from '../api-client/types/account';
import { IsPageInView } from '../design-system/tabs/IsPageInView';
import { inventoryActions } from '../store/inventory/inventorySlice';
import { instrument } from '../store/testing/records';
import { userActions } from '../store/user/userSlice';
import { createTestApp } from '../testing/createTestApp';
import { useExpirations } from './useExpirations';
import { useIndexPrice } from './useIndexPrice';
import { useTicker } from './useTicker';
import { useTickers } from './useTickers';
import { useTotalAccountValue } from './useTotalAccountValue';

type App = ReturnType<typeof createTestApp>;

const tick = ({ notify }: App, instrument_name: string, mark_price: number) =>
  notify(`incremental_ticker.${instrument_name}`, { instrument_name, mark_price });
const price = ({ notify }: App, index_name: string, value: number) =>
  notify(`zolvant_price_index.${index_name}`, { index_name, price: value });
/**
 * Runs the timers inside `act`, so that the renders they cause are done before the next
 * expectation.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

test('a ticker shows at once, then the latest one at the end of each interval', () => {
  const app = createTestApp();
  const { result } = renderHook(() => useTicker('A', { updateInterval: 1000 }), app);
  // 1 shows at once and opens the interval; 2 and 3 arrive within it, and 2 is never seen.
  for (const mark of [1, 2, 3]) tick(app, 'A', mark);
  expect(result.current?.mark_price).toBe(1);
  wait(999);
  expect(result.current?.mark_price).toBe(1);
  wait(1);
  expect(result.current?.mark_price).toBe(3);
  // At 1000 ms a new interval has begun, so 4 is not taken for a first value and waits until 2000
  // ms.
  tick(app, 'A', 4);
  expect(result.current?.mark_price).toBe(3);
  wait(1000);
  expect(result.current?.mark_price).toBe(4);
});

test('a price that others have subscribed to is there on the first render, unless the screen is rendered ahead', () => {
  const app = createTestApp();
  app.client.subscribe('zolvant_price_index.btc_usd', () => {});
  price(app, 'btc_usd', 1);
  const rendered = jest.fn();
  const open = () => renderHook(() => rendered(useIndexPrice({ currency: 'BTC' })), app);
  open();
  price(app, 'btc_usd', 1);
  // The first render already has the price, and the repeated 1 causes no second render.
  expect(rendered.mock.calls).toEqual([[1]]);
  price(app, 'btc_usd', 2);
  expect(rendered).toHaveBeenLastCalledWith(2);
  app.lose('zolvant_price_index.btc_usd');
  wait(100);
  // For a single index, an unknown price is 0, not undefined.
  expect(rendered).toHaveBeenLastCalledWith(0);

  price(app, 'btc_usd', 3);
  app.setFocus(false);
  // The second hook opens on a screen without focus, so it starts with 0 although 3 was just
  // reported.
  open();
  expect(rendered).toHaveBeenLastCalledWith(0);
});

test('a price whose channel is lost is unknown', () => {
  const app = createTestApp();
  const { result } = renderHook(() => [useTicker('A')?.mark_price, useTicker('B')?.mark_price], app);
  tick(app, 'A', 1);
  tick(app, 'B', 1);
  app.lose('incremental_ticker.A');
  wait(100);
  expect(result.current).toEqual([undefined, 1]);
  tick(app, 'A', 1);
  wait(100);
  expect(result.current).toEqual([1, 1]);
});

test('a price that was lost shows as soon as it is back, whatever the interval', () => {
  const app = createTestApp();
  const { result } = renderHook(() => useTicker('A', { updateInterval: 15_000 })?.mark_price, app);
  tick(app, 'A', 1);
  // The interval runs from 0 to 15,000 ms. The loss at 14,000 shows at its end, and the price that
  // returns then shows at once rather than at 30,000.
  wait(14_000);
  app.lose('incremental_ticker.A');
  wait(1000);
  expect(result.current).toBeUndefined();
  tick(app, 'A', 1);
  expect(result.current).toBe(1);
});

test('a price that was lost just before a blur is unknown when the screen regains focus', () => {
  const app = createTestApp();
  const { result } = renderHook(() => useTicker('A', { updateInterval: 5000 }), app);
  tick(app, 'A', 1);
  app.lose('incremental_ticker.A');
  app.setFocus(false);
  app.setFocus(true);
  // The first loss was still waiting for the end of the interval when the blur came. Now the
  // channel taken up again on focus is lost before it reports anything, so no update can clear the
  // old 1.
  app.lose('incremental_ticker.A');
  wait(5000);
  expect(result.current).toBeUndefined();
});

test('without an interval the prices of all rows change together, ten times a second, and the last ones show', () => {
  const app = createTestApp();
  const rendered = jest.fn();
  const { result } = renderHook(() => {
    rendered();
    return [useTicker('A')?.mark_price, useTicker('B')?.mark_price];
  }, app);
  for (const mark of [1, 2, 3]) for (const name of ['A', 'B']) tick(app, name, mark);
  expect(result.current).toEqual([1, 1]);
  rendered.mockClear();
  wait(100);
  expect(result.current).toEqual([3, 3]);
  expect(rendered).toHaveBeenCalledTimes(1);
});

test('a page next to the one in view starts late and renders rarely, but is current as soon as it is in view', () => {
  const app = createTestApp();
  let isInView = false;
  const wrapper = ({ children }: PropsWithChildren) => (
    <IsPageInView value={isInView}>{app.wrapper({ children })}</IsPageInView>
  );
  const { result, rerender } = renderHook(() => useTicker('A')?.mark_price, { wrapper });
  expect(app.subscribed()).toEqual([]);
  wait(1000);
  for (const mark of [1, 2]) tick(app, 'A', mark);
  // Out of view the interval is 3000 ms: 1 shows at once, 2 only when 2999 + 1 ms have passed.
  wait(2999);
  expect(result.current).toBe(1);
  wait(1);
  expect(result.current).toBe(2);
  tick(app, 'A', 3);
  // The wrapper reads this variable on each render, so the change takes effect with `rerender`.
  // From then on 4 shows at once, although 3 was still waiting.
  isInView = true;
  rerender();
  tick(app, 'A', 4);
  expect(result.current).toBe(4);
});

test('a ticker belongs to its instrument, and stays while the app is in the background', () => {
  const app = createTestApp();
  const { result, rerender, unmount } = renderHook(({ name }) => useTicker(name, { updateInterval: 1000 }), {
    ...app,
    initialProps: { name: 'A' },
  });
  tick(app, 'A', 1);
  tick(app, 'A', 2);
  app.setFocus(false);
  expect(app.subscribed()).toEqual([]);
  // The 2 that was waiting at the blur shows neither now nor when focus returns.
  wait(5000);
  expect(result.current?.mark_price).toBe(1);
  app.setFocus(true);
  expect(result.current?.mark_price).toBe(1);

  rerender({ name: 'B' });
  expect(result.current).toBeUndefined();
  expect(app.subscribed()).toEqual(['incremental_ticker.B']);
  tick(app, 'B', 5);
  expect(result.current?.mark_price).toBe(5);
  rerender({ name: '' });
  expect(result.current).toBeUndefined();
  expect(app.subscribed()).toEqual([]);
  // The 5 from the earlier time with B is not shown again, as it may be out of date by now.
  rerender({ name: 'B' });
  expect(result.current).toBeUndefined();
  unmount();
});

test('several tickers show as soon as all are there, and those of a list that changed are dropped', () => {
  const app = createTestApp();
  const { result, rerender } = renderHook(({ names }) => useTickers(names, { updateInterval: 3000 }), {
    ...app,
    initialProps: { names: ['A', 'B'] },
  });
  const marks = () => Object.fromEntries(Object.values(result.current).map((t) => [t.instrument_name, t.mark_price]));
  tick(app, 'A', 1);
  tick(app, 'A', 2);
  // While B is missing, 2 waits as usual. The first ticker of B completes the list, and then the
  // latest ones show together.
  expect(marks()).toEqual({ A: 1 });
  tick(app, 'B', 3);
  expect(marks()).toEqual({ A: 2, B: 3 });
  tick(app, 'B', 4);
  expect(marks()).toEqual({ A: 2, B: 3 });

  const before = result.current;
  rerender({ names: ['A', 'B'] });
  // An equal list in a new array keeps the very same result object, so an array literal in a
  // caller's render does not count as a change.
  expect(result.current).toBe(before);
  rerender({ names: ['B', 'C'] });
  // A is dropped and B keeps the 3 that was shown, not the 4 that is waiting; the arrival of C
  // completes the list and brings out both.
  expect(marks()).toEqual({ B: 3 });
  tick(app, 'C', 6);
  expect(marks()).toEqual({ B: 4, C: 6 });
});

test('after a change of currency the price is unknown, not that of the previous currency', () => {
  const app = createTestApp();
  const { result, rerender } = renderHook(({ currency }) => useIndexPrice({ currency }), {
    ...app,
    initialProps: { currency: 'BTC' },
  });
  expect(result.current).toBe(0);
  price(app, 'btc_usd', 100_000);
  expect(result.current).toBe(100_000);
  rerender({ currency: 'ETH' });
  expect(result.current).toBe(0);
  expect(app.subscribed()).toEqual(['zolvant_price_index.eth_usd']);
});

test('updates of several indexes within one interval are all applied', () => {
  const app = createTestApp();
  const options = { updateInterval: 1000 };
  const byCurrency = renderHook(() => useIndexPrice({ currency: ['BTC', 'ETH'] }, options), app).result;
  const byIndex = renderHook(() => useIndexPrice({ index: ['btc_usdc', 'eth_usd'] }, options), app).result;
  price(app, 'btc_usd', 1);
  price(app, 'btc_usdc', 2);
  price(app, 'eth_usd', 3);
  price(app, 'btc_usd', 4);
  price(app, 'eth_usd', 5);
  wait(1000);
  // The keys follow the question: currencies here, index names below.
  expect(byCurrency.current).toEqual({ btc: 4, eth: 5 });
  expect(byIndex.current).toEqual({ btc_usdc: 2, eth_usd: 5 });
});

test('a price fetched once is fetched again each time the screen gains focus, and stays when that fails', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const app = createTestApp();
  const ask = jest.fn().mockResolvedValueOnce({ index_price: 7 }).mockRejectedValueOnce(new Error('busy'));
  app.client.getIndexPrice = ask;
  const { result } = renderHook(() => useIndexPrice({ currency: 'BTC' }, { fetchOnce: true }), app);
  await act(async () => {});
  expect(result.current).toBe(7);
  app.setFocus(false);
  app.setFocus(true);
  await act(async () => {});
  expect(ask.mock.calls).toEqual([[{ index_name: 'btc_usd' }], [{ index_name: 'btc_usd' }]]);
  // 7 outlives the failed second request, and with `fetchOnce` no channel is subscribed to.
  expect([result.current, app.subscribed()]).toEqual([7, []]);
});

test('the account value is unknown without balances or prices', () => {
  const app = createTestApp();
  const { result } = renderHook(useTotalAccountValue, app);
  const report = (currency: string, equity: number) =>
    act(() => {
      app.store.dispatch(userActions.updatePortfolio({ currency, equity } as AccountSummaryRecord));
    });
  const currencies = ['BTC', 'ETH'].map((currency) => ({ currency, withdrawal_fee: 0, fee_precision: 4 }));
  const rest = { instruments: [], indexPriceNames: [], comboIndexNames: { futures: [], options: [] } };
  act(() => {
    app.store.dispatch(inventoryActions.setInventory({ ...rest, currencies, allCurrencies: currencies }));
  });
  report('BTC', 2);
  expect(result.current).toBeUndefined();
  report('ETH', 10);
  expect(result.current).toBeUndefined();
  price(app, 'btc_usd', 100);
  // 2 BTC at 100 make 200; ETH has no price yet and is left out of the sum.
  expect(result.current).toBe(200);
  price(app, 'eth_usd', 5);
  expect(result.current).toBe(250);
  // The connection breaks: the money is still there
  app.lose('zolvant_price_index.btc_usd');
  app.lose('zolvant_price_index.eth_usd');
  wait(100);
  expect(result.current).toBe(250);
  price(app, 'btc_usd', 200);
  wait(100);
  // The last known ETH price still counts: 2 × 200 + 10 × 5 = 450.
  expect(result.current).toBe(450);
});

test('expiries follow the listed instruments, including those that open or pass later', () => {
  const app = createTestApp();
  const list = (...names: string[]) =>
    act(() => void app.store.dispatch(inventoryActions.updateInstrumentsList(names.map((name) => instrument(name)))));
  const { result } = renderHook(
    () => [
      useExpirations('BTC', 'option').expirations,
      useExpirations('SOL_USDC', 'any').expirations,
      useExpirations('any', 'future').expirations,
    ],
    app,
  );
  expect(result.current).toEqual([[], [], []]);
  list(
    'BTC-28MAR25-1-C',
    'BTC-27DEC24-1-C',
    'BTC-27DEC24-1-P',
    'SOL_USDC-27DEC24-1-C',
    'BTC-28MAR25',
    'BTC-FS-1JAN25_PERP',
  );
  // The call and the put of 27DEC24 give one expiry, and the last name gives none in any of the
  // three lists.
  expect(result.current).toEqual([['27DEC24', '28MAR25'], ['27DEC24'], ['28MAR25']]);
  list('BTC-28MAR25-1-C', 'BTC-27JUN25-1-C');
  // Expiries are ordered by date: by text, 27JUN25 would come before 28MAR25. The new list
  // replaces the earlier one, so the other two results become empty.
  expect(result.current).toEqual([['28MAR25', '27JUN25'], [], []]);
});
