/*
 * Checks the filters' hooks and text helpers against one store. The instruments and the spread are
 * dispatched once, when the module loads, and the tests share them; positions dispatched within a
 * test stay in the store too. Hooks that read the store are rendered with the app's options, while
 * useInstrumentFilter keeps its own state and needs none.
 */
import { act, renderHook } from '@testing-library/react';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { instrument, position } from '../../store/testing/records';
import { transformComboDetails } from '../../store/thunks/comboDetails';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { usePositionsIndicator } from '../positions/usePositionsIndicator';
import { getExpirationType } from './getExpirationType';
import { getFormattedExpiry } from './remainingTime';
import { useCurrencyFilters } from './useCurrencyFilters';
import { useInstrumentFilter } from './useInstrumentFilter';

const app = createTestApp();
const { store } = app;

/**
 * The order counts for the case without sorting. Futures come first and give BTC and USDC, the
 * latter from the linear perpetual; the options then add ETH, and their BTC is dropped as a
 * duplicate.
 */
const INSTRUMENTS = [
  instrument('BTC-PERPETUAL'),
  instrument('BTC_USDC-PERPETUAL'),
  instrument('SOL_USDC-27JUN25', { is_active: false }),
  instrument('ETH-27JUN25-3000-C'),
  instrument('BTC-27JUN25-60000-P', { settlement_period: 'day' }),
  instrument('BTC-25JUL25', { is_active: false }),
  instrument('BTC-20JUN25', { is_active: false, settlement_period: 'week' }),
];
store.dispatch(
  inventoryActions.setInventory({
    instruments: INSTRUMENTS,
    currencies: [],
    allCurrencies: [],
    indexPriceNames: [],
    comboIndexNames: { futures: [], options: [] },
  }),
);
/**
 * Its name alone supplies the USDC expected for FUTURES_SPREADS: the legs are empty, and being
 * inactive doesn't exclude it.
 */
const spread = {
  id: 'XRP_USDC-FS-27JUN25_PERP',
  state: 'inactive',
  creation_timestamp: 1,
  state_timestamp: 1,
  legs: [],
};
store.dispatch(inventoryActions.setArrayComboDetails([transformComboDetails(spread)]));

test.each([
  ['ALL', {}, ['ALL', 'BTC', 'ETH', 'USDC']],
  ['ALL', { shouldSort: false }, ['ALL', 'BTC', 'USDC', 'ETH']],
  ['SPOT', { hideAll: true }, ['BTC', 'USDC']],
  ['FUTURES_SPREADS', {}, ['ALL', 'USDC']],
  ['BLOCK', {}, ['ALL', 'BTC', 'ETH', 'USDC']],
] as const)('currencies offered for %s %o', (kind, options, expected) => {
  expect(renderHook(() => useCurrencyFilters(kind, options), app).result.current).toEqual(expected);
});

test('expiries and strikes indicate only their own positions', () => {
  const option = (name: string, size: number) => ({ ...position(name, size), kind: 'option' as const });
  // The sign of the size decides between positive and negative. The strikes 6000 and 60000 share
  // their first digits, so a match by prefix would mix them up.
  store.dispatch(
    userActions.updatePositions([
      position('BTC-27JUN25', 10),
      position('BTC_USDC-PERPETUAL', -1),
      option('BTC-27JUN25-60000-C', -1),
      option('BTC-27JUN25-6000-P', 1),
    ]),
  );
  const indicate = (...filter: Parameters<typeof usePositionsIndicator>) =>
    renderHook(() => usePositionsIndicator(...filter), app).result.current;

  // "7JUN25" is the tail of "27JUN25", so a search for a mere substring would find three positions
  // here.
  expect(indicate('ALL', '7JUN25', undefined, 'future', undefined, true)).toEqual({ positive: [], negative: [] });
  expect(indicate('BTC', '27JUN25', undefined, 'future')).toEqual({ positive: ['BTC-27JUN25'], negative: [] });
  // With the last argument true, both options are found as well, although the product type is
  // still "future".
  expect(indicate('ALL', '27JUN25', undefined, 'future', undefined, true)).toEqual({
    positive: ['BTC-27JUN25', 'BTC-27JUN25-6000-P'],
    negative: ['BTC-27JUN25-60000-C'],
  });
  // The linear perpetual is found under its settlement currency, USDC.
  expect(indicate('USDC', 'PERPETUAL', undefined, 'future').negative).toEqual(['BTC_USDC-PERPETUAL']);
  expect(indicate('BTC', '27JUN25', undefined, 'option', 6000)).toEqual({
    positive: ['BTC-27JUN25-6000-P'],
    negative: [],
  });
  // The only position at 60000 is a call, so asking for puts leaves nothing.
  expect(indicate('BTC', '27JUN25', 'put', 'option', 60000).negative).toEqual([]);
});

// Hours round down, so 4 h 59 min reads "4h". The last value in digits is below 31 days; from
// there on the text is in words.
test.each([
  [4 * 60 + 59, '4h'],
  [26 * 60, '1d 2h'],
  [(30 * 24 + 23) * 60, '30d 23h'],
  [31 * 24 * 60, 'a month'],
  [-1, 'Expired, closed for trading.'],
])('an expiry in %d minutes reads %s', (minutes, text) => {
  // Stops the clock between building the expiry and reading it. 26 hours is exactly "1d 2h", and a
  // single ms less would read "1d 1h".
  jest.useFakeTimers({ now: Date.UTC(2025, 5, 1) });
  expect(getFormattedExpiry(Date.now() + minutes * 60_000)).toBe(text);
  jest.useRealTimers();
});

test('settlement periods have letters', () => {
  // The first name has JUN in it but settles daily, so it stays "D". The last one was never
  // dispatched and gets an empty string.
  const names = ['BTC-27JUN25-60000-P', 'BTC-20JUN25', 'SOL_USDC-27JUN25', 'BTC-25JUL25', 'BTC-1AUG25'];
  expect(names.map(getExpirationType)).toEqual(['D', 'W', 'Q', 'M', '']);
});

test('a filter changes one field at a time and ignores an invalid expiry', () => {
  const { result } = renderHook(() => useInstrumentFilter({ initialCurrency: 'BTC' }));
  act(() => result.current.setInstrumentFilter('kind', 'OPTION'));
  // NaN has the type number, so the compiler lets it through and only the check at run time can
  // reject it.
  act(() => result.current.setInstrumentFilter('expiry', Number.NaN));
  expect(result.current.filter).toEqual({ expiry: 'ALL', kind: 'OPTION', currency: 'BTC', orderType: 'all' });
});
