/*
 * Runs the position hooks against a test app with a real store and a simulated feed. Positions
 * enter through store dispatches and live prices through ticker notifications, and each test then
 * reads what the hooks return. Time is faked by default, so the delays before live figures show
 * can be checked to the millisecond. The app is rebuilt before each test, which keeps positions
 * and subscriptions from leaking through it.
 */
import { act, renderHook } from '@testing-library/react';
import { InstrumentsMap } from '../model/instruments/InstrumentsMap';
import { instrument, position, summary } from '../store/testing/records';
import { userActions } from '../store/user/userSlice';
import { createTestApp } from '../testing/createTestApp';
import { passTime } from '../testing/passTime';
import { usePortfolioImpact } from './impact/usePortfolioImpact';
import { sortTreeData } from './model/getTableData';
import { useFilteredPositions } from './useFilteredPositions';
import { usePositionSummaryData } from './usePositionSummaryData';
import { usePositionsCountByKind } from './usePositionsCountByKind';

const ALL = { currency: 'ALL', kind: 'ALL', expiry: 'ALL' } as const;
const OPTION = 'BTC-27DEC24-90000-C';
/**
 * An option position built on the common fixture. A negative size makes it a short one.
 */
const option = (size: number) => ({ ...position(OPTION, size), kind: 'option' as const, gamma: 0.1 });

let app: ReturnType<typeof createTestApp>;
/**
 * Puts positions in the store within act, so that hooks already rendered have updated by the next
 * line.
 */
const hold = (...positions: ReturnType<typeof position>[]) =>
  act(() => app.store.dispatch(userActions.updatePositions(positions)));
/**
 * Sends a ticker message but moves no time, so a test has to call passTime before the figure can
 * show.
 */
const tick = (name: string, mark_price: number, greeks?: object) =>
  app.notify(`incremental_ticker.${name}`, { instrument_name: name, mark_price, index_price: 1, greeks });

// The clock is faked before the app is created, so timers started during its creation are fake as
// well.
beforeEach(() => {
  jest.useFakeTimers();
  app = createTestApp();
});
afterEach(() => jest.useRealTimers());

test('live figures show half a second after each return to the screen or of the connection, then every five seconds', async () => {
  hold(position('BTC-PERPETUAL', 100));
  const { result } = renderHook(() => useFilteredPositions(ALL), app);
  const mark = () => result.current[0]?.mark_price;
  expect(mark()).toBe(50_000);
  tick('BTC-PERPETUAL', 51_000);
  await passTime(499);
  expect(mark()).toBe(50_000);
  // Arrives within the same half second as 51_000 and replaces it: only the latest price is shown
  // when the wait ends.
  tick('BTC-PERPETUAL', 52_000);
  await passTime(1);
  expect(mark()).toBe(52_000);

  tick('BTC-PERPETUAL', 53_000);
  // One millisecond short of the five seconds, so 53_000 is still held back when the focus goes.
  await passTime(4999);
  expect(mark()).toBe(52_000);
  app.setFocus(false);
  expect(app.subscribed()).toEqual([]);
  // Coming back starts the short wait again: 54_000 shows after 500 ms, not after another five
  // seconds.
  app.setFocus(true);
  tick('BTC-PERPETUAL', 54_000);
  await passTime(500);
  expect(mark()).toBe(54_000);

  tick('BTC-PERPETUAL', 55_000);
  // The loss stops the updates, so 55_000 stays hidden for a whole minute although it had arrived
  // before. The next tick shows after half a second.
  app.lose('incremental_ticker.BTC-PERPETUAL');
  await passTime(60_000);
  expect(mark()).toBe(54_000);
  tick('BTC-PERPETUAL', 56_000);
  await passTime(500);
  expect(mark()).toBe(56_000);
});

test('figures follow the size that a position has now, without another subscription', async () => {
  hold(option(1));
  const { result } = renderHook(() => useFilteredPositions(ALL), app);
  // The spy is set after the first render, so the initial subscription is not counted.
  const subscribe = jest.spyOn(app.client, 'subscribe');
  tick(OPTION, 0.1, { delta: 0.5 });
  await passTime(500);
  hold(option(-3));
  // The ticker's delta is per unit and is multiplied by the current size: 0.5 × -3 = -1.5. No new
  // tick or wait is needed.
  expect(result.current).toMatchObject([{ size: -3, delta: -1.5 }]);
  expect(subscribe).not.toHaveBeenCalled();
  hold(option(0));
  expect(result.current).toEqual([]);
});

test('a liquidation price moves to the other side at once, and disappears when the exchange reports none', () => {
  const reportRatio = (ratio?: number) =>
    act(() => {
      // Without a ratio the whole map is absent.
      const estimated_liquidation_ratio_map = ratio ? { btc_usd: ratio } : undefined;
      app.store.dispatch(userActions.updatePortfolio(summary('BTC', { estimated_liquidation_ratio_map })));
    });
  hold(position('BTC-PERPETUAL', 100));
  const { result } = renderHook(() => useFilteredPositions(ALL), app);
  // Each price is read straight after its report, with no time passed. The undefined ratio comes
  // last, so that there is a price to remove. From 50_000, the ratios 0.5 and 2 give 25_000 and
  // 100_000.
  const prices = [0.5, 2, undefined].map((ratio) => {
    reportRatio(ratio);
    return result.current[0]?.estimated_liquidation_price;
  });
  expect(prices).toEqual([25_000, 100_000, undefined]);
});

test('positions are counted and summed by coin, kind and expiry, and what does not add up is left out', () => {
  const names = ['BTC-PERPETUAL', 'BTC_USDC-PERPETUAL', 'ETH_USDC-PERPETUAL', OPTION];
  const records = Object.fromEntries(names.map((name) => [name, instrument(name)]));
  InstrumentsMap.setInstruments(records);
  hold(...names.slice(0, 3).map((name) => position(name, 10)), option(1));
  act(() => {
    app.store.dispatch(userActions.updatePortfolio(summary('BTC', { available_funds: 7 })));
  });
  const expiry = records[OPTION]?.expiration_timestamp ?? 0;
  const { result } = renderHook(
    () => ({
      counts: [
        usePositionsCountByKind(ALL),
        usePositionsCountByKind({ currency: 'USDC', expiry: 'ALL' }),
        usePositionsCountByKind({ currency: 'BTC', expiry }),
      ],
      coin: usePositionSummaryData({ ...ALL, currency: 'BTC' }),
      coins: usePositionSummaryData({ ...ALL, currency: 'USDC' }),
      one: usePositionSummaryData({ currency: 'BTC', kind: 'FUTURE', expiry: 'PERPETUAL' }),
      none: usePositionSummaryData({ currency: 'BTC', kind: 'OPTION', expiry: 'PERPETUAL' }),
    }),
    app,
  );
  const { counts, coin, coins, one, none } = result.current;
  // Object.values relies on the order of the counts: futures first, then options. Three perpetuals
  // and one option give [3, 1].
  expect(counts.map(Object.values)).toEqual([
    [3, 1],
    [2, 0],
    [0, 1],
  ]);
  // Both BTC positions count: the deltas 10 and 1 make 11.
  expect(coin).toMatchObject({ availableBalance: 7, delta: 11, gamma: 0.1, im: 0.2, roi: undefined });
  // Deltas of BTC and ETH cannot be added, so the sum is undefined, while margins and values in
  // USDC can.
  expect(coins).toMatchObject({ availableBalance: 0, delta: undefined, gamma: undefined, im: 0.2, value: 1_000_000 });
  expect(one.roi).toBe(0);
  // No option is perpetual, so the figures are undefined, but the balance does not depend on the
  // filter.
  expect(none).toMatchObject({ availableBalance: 7, pnl: undefined, delta: undefined });
});

test('positions are sorted by coin, kind, expiry and strike', () => {
  const sorted = [
    'BTC-PERPETUAL',
    'BTC-27DEC24',
    'BTC-27DEC24-90000-C',
    'BTC-27DEC24-90000-P',
    'BTC-27DEC24-100000-C',
    'BTC-28MAR25-90000-C',
    'BTC_USDC-PERPETUAL',
    'ETH-PERPETUAL',
    'XRP_USDC-27DEC24-0d5-C',
    'XRP_USDC-27DEC24-0d55-C',
    'XRP_USDC-27DEC24-2-C',
  ];
  // Sorting a reversed copy proves that the comparator does the work. Strikes compare as numbers:
  // 90000 comes before 100000, which text order would swap.
  expect([...sorted].reverse().sort((a, b) => sortTreeData(a, b, false))).toEqual(sorted);
});

/**
 * Fills only places 1 and 25, the two that usePortfolioImpact reads.
 */
const vector = (first: number, ninth: number) => {
  const standard = Array(27).fill(0);
  standard[1] = first;
  standard[25] = ninth;
  return { standard };
};

test('the possible impact is unknown until it has loaded, and follows the filter', async () => {
  jest.useRealTimers();
  const simulation = {
    initial_risk_vectors: {
      'BTC-PERPETUAL': vector(-3, 2),
      [OPTION]: vector(4, -1),
      'ETH-PERPETUAL': vector(-100, 100),
    },
  };
  app = createTestApp({ 'private/pme/simulate': simulation });
  await app.logIn();
  // The simulation is not requested until it is known whether cross collateral is enabled, so this
  // has to be in the store.
  act(() => {
    app.store.dispatch(userActions.updatePortfolio(summary('BTC', { cross_collateral_enabled: true })));
  });
  const { result, rerender } = renderHook(usePortfolioImpact, {
    ...app,
    initialProps: { ...ALL, currency: 'BTC' } as Parameters<typeof usePortfolioImpact>[0],
  });
  expect(result.current).toEqual([undefined, undefined]);
  // An empty async act lets the pending request settle and the hook render again.
  await act(async () => {});
  // Place 1 sums to -3 + 4 = 1 and place 25 to 2 - 1 = 1. ETH is filtered out.
  expect(result.current).toEqual([1, 1]);
  rerender({ ...ALL, currency: 'BTC', kind: 'OPTION' });
  expect(result.current).toEqual([4, -1]);
  rerender({ ...ALL, currency: 'BTC', expiry: 'PERPETUAL' });
  // The perpetual has -3 in place 1 and 2 in place 25; the larger is returned first, whichever
  // place it comes from.
  expect(result.current).toEqual([2, -3]);
  // Months count from 0 in Date.UTC, so 11 is December, matching 27DEC24 in the option's name.
  rerender({ ...ALL, currency: 'BTC', expiry: Date.UTC(2024, 11, 27, 8) });
  expect(result.current).toEqual([4, -1]);
});
