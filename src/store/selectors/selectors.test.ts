/*
 * Runs the selectors of orders, inventory, combos and user data against one filled store and one
 * empty store. The table checks results by value, and a separate test checks that results keep
 * their identity, which is what spares components a new render. The filled state is captured once,
 * before any test runs, so dispatches to the shared store can't change what the other tests read
 * from it. Tests that need other rights or portfolios create their own store.
 */
import { renderHook } from '@testing-library/react';
import { ComboCategory } from '../../model/combos/combos';
import { createTestApp } from '../../testing/createTestApp';
import { inventoryActions } from '../inventory/inventorySlice';
import { useInstrumentObj } from '../inventory/useInstrumentObj';
import type { RootState } from '../store';
import { createTestStore } from '../testing/createTestStore';
import { instrument, order, position, summary } from '../testing/records';
import { transformComboDetails } from '../thunks/comboDetails';
import { userAsyncActions } from '../thunks/userAsyncActions';
import { userActions } from '../user/userSlice';
import * as combos from './comboSelectors';
import * as inventory from './inventorySelectors';
import * as orders from './orderSelectors';
import * as user from './userSelectors';

/**
 * The order is deliberate input for the sorting rows. As text, 26SEP25 would come before 27JUN25
 * and 7JUN25 last, while the expected order by date is 7JUN25, 27JUN25, 26SEP25. Strike 200 stands
 * before 150 and occurs twice, yet is expected once. Rows refer to the SOL_USDC option as
 * INSTRUMENTS[9], so insert new names behind it or adapt the index.
 */
const INSTRUMENTS = [
  'BTC-PERPETUAL',
  'BTC-27JUN25',
  'BTC_USDC-PERPETUAL',
  'BTCZIVX-27JUN25',
  'ETH-27JUN25',
  'BTC-26SEP25-200-C',
  'BTC-26SEP25-150-C',
  'BTC-7JUN25-100-C',
  'BTC-27JUN25-200-P',
  'SOL_USDC-27JUN25-150-C',
  'ETH_BTC',
  'BTC-FS-27JUN25_PERP',
];
/**
 * Expectations refer to these by index. The two straddles are listed with the later expiry first,
 * so that the grouping test can see them sorted. BTC-STRD-26SEP25-60000 must stay out, because it
 * serves as the combo that is not listed.
 */
const COMBOS = ['BTC-FS-27JUN25_PERP', 'BTC_USDC-FS-27JUN25_PERP', 'BTC-STRD-27JUN25-60000', 'BTC-STRD-7JUN25-60000'];

/**
 * Returns the whole app and not just its store, because the hook test spreads it into the options
 * of renderHook.
 */
function fill() {
  const app = createTestApp();
  const { store } = app;
  // Only BTC and ETH get a currency record. The row for currencies with options expects BTC alone,
  // although there is an option on SOL_USDC. The index names feed the rows about offered combos:
  // btc_usd is expected as BTC, but sol_usdc as SOL_USDC.
  store.dispatch(
    inventoryActions.setInventory({
      instruments: INSTRUMENTS.map((name) => instrument(name)),
      currencies: ['BTC', 'ETH'].map((currency) => ({ currency, withdrawal_fee: 0, fee_precision: 4 })),
      allCurrencies: [],
      indexPriceNames: [],
      comboIndexNames: { futures: ['btc_usd'], options: ['btc_usd', 'eth_usd', 'sol_usdc'] },
    }),
  );
  // The state rfq is expected to come out as Active, and the timestamps 1 and 2 as creation and
  // last change. They differ so that a mix-up would show.
  const details = { state: 'rfq', creation_timestamp: 1, state_timestamp: 2, legs: [] };
  store.dispatch(inventoryActions.setArrayComboDetails(COMBOS.map((id) => transformComboDetails({ id, ...details }))));
  // Both orders are for BTC-PERPETUAL. The stop_limit order has to end up among the trigger
  // orders, so the row for open orders expects only the key 1.
  store.dispatch(userActions.updateOrders([order('1'), order('2', { order_type: 'stop_limit' })]));
  store.dispatch(userActions.updatePositions(['BTC-PERPETUAL', 'BTC_USDC-PERPETUAL'].map((name) => position(name, 1))));
  return app;
}

const app = fill();
const { store } = app;
/**
 * A snapshot: reducers replace state instead of changing it, so this stays as filled even after a
 * test dispatches to the store.
 */
const state = store.getState();
const empty = createTestStore({}).store.getState();
/**
 * Reduces a map to its keys, so that a row shows which entries were kept, and in which order,
 * without spelling out whole records.
 */
const names = (map: object) => Object.keys(map);

// Each row holds a title, a selector, the result for the filled state and the result for the empty
// one. The fallback to {} turns the null of an instrument without orders into an empty list of
// keys.
test.each<[string, (state: RootState) => unknown, unknown, unknown]>([
  ['futures pairs', inventory.futuresCurrencyPairsSelector, ['BTC', 'ETH', 'BTC_USDC'], []],
  ['option currencies', inventory.optionsCurrencySymbolsSelector, ['BTC', 'SOL_USDC'], []],
  ['currencies with options', (s) => names(inventory.currenciesForOptionsSelector(s)), ['BTC'], []],
  ['currencies of instruments', inventory.currenciesForInstrumentsSelector, ['BTC', 'BTCZIVX', 'ETH', 'USDC'], []],
  ['currencies of combos', inventory.currenciesForCombosSelector, ['BTC', 'USDC'], []],
  [
    'combos by kind',
    (s) => names(inventory.instrumentsByKindSelector(s, ['combo', 'spot'])),
    ['ETH_BTC', 'BTC-FS-27JUN25_PERP'],
    [],
  ],
  ['futures of a pair', (s) => names(inventory.futuresForCurrencyPairSelector(s, 'USDC')), ['BTC_USDC-PERPETUAL'], []],
  [
    'options of an expiry',
    (s) => names(inventory.optionsForCurrencyAndExpirationSelector(s, 'BTC', '27JUN25')),
    ['BTC-27JUN25-200-P'],
    [],
  ],
  ['options of a pair', (s) => names(inventory.optionsForCurrencyPairSelector(s, 'SOL_USDC')), [INSTRUMENTS[9]], []],
  ['options of a quote', (s) => names(inventory.optionsForCurrencyPairSelector(s, 'USDC')), [INSTRUMENTS[9]], []],
  ['spot pairs', (s) => names(inventory.spotForCurrencySelector(s, 'BTC')), ['ETH_BTC'], []],
  ['volatility futures', (s) => names(inventory.zivxForCurrencySelector(s, 'BTC')), ['BTCZIVX-27JUN25'], []],
  [
    'expiries by date',
    (s) => inventory.optionsExpirationsForCurrencyPairSelector(s, 'BTC'),
    ['7JUN25', '27JUN25', '26SEP25'],
    [],
  ],
  ['all strikes', (s) => inventory.allStrikesForCurrencyPairSelector(s, 'BTC'), [100, 150, 200], []],
  [
    'strikes of an expiry',
    (s) => inventory.strikesForCurrencyPairAndExpirationSelector(s, 'BTC', '26SEP25'),
    [150, 200],
    [],
  ],
  ['any combos', (s) => combos.combosCurrencyPairsByComboCategorySelector(s, 'all'), ['BTC', 'ETH', 'SOL_USDC'], []],
  [
    'future spreads offered',
    (s) => combos.combosCurrencyPairsByComboCategorySelector(s, ComboCategory.FutureSpread),
    ['BTC'],
    [],
  ],
  ['combos of a pair', (s) => names(combos.combosDetailsCurrencySelector(s, 'BTC_USDC')), [COMBOS[1]], []],
  ['combo names', combos.selectComboListIds, COMBOS, []],
  ['pairs of future spreads', combos.futureSpreadsCurrencyPairsSelector, ['BTC', 'BTC_USDC'], []],
  [
    'future spreads of a currency',
    (s) => combos.futureSpreadsForCurrencySelector(s, 'BTC').map(({ instrumentName }) => instrumentName),
    [COMBOS[0]],
    [],
  ],
  [
    'orders of an instrument',
    (s) => names(orders.openOrdersForInstrumentSelector(s, 'BTC-PERPETUAL') ?? {}),
    ['1'],
    [],
  ],
  ['trigger orders', (s) => names(orders.triggerOrdersForCurrencySelector(s, 'BTC') ?? {}), ['BTC-PERPETUAL'], []],
  ['positions of a currency', (s) => names(user.positionsForCurrencySelector(s, 'BTC')), ['BTC-PERPETUAL'], []],
  [
    'positions of a pair',
    (s) => names(user.positionsForCurrencyPairSelector(s, 'BTC_USDC')),
    ['BTC_USDC-PERPETUAL'],
    [],
  ],
])('%s', (_, select, filled, initially) => {
  expect(select(state)).toEqual(filled);
  expect(select(empty)).toEqual(initially);
});

// Calls every selector in the list before and after unrelated updates and compares by identity.
test('selectors return the same object while their data are unchanged', () => {
  // Several currencies in a row make sure that a cache remembers more than its last argument: with
  // a single entry, the result for BTC would be gone by the second round. The name none covers
  // results without a match.
  const currencies = ['BTC', 'ETH', 'SOL_USDC', 'none'];
  // The array of kinds is created anew in each call, so instrumentsByKindSelector passes only if
  // its cache doesn't depend on the identity of that array.
  const selectAll = (s: RootState): unknown[] => [
    ...currencies.flatMap((currency) => [
      inventory.instrumentsForCurrencySelector(s, currency),
      inventory.optionsForCurrencySelector(s, currency),
      inventory.optionsExpirationsForCurrencyPairSelector(s, currency),
      inventory.allStrikesForCurrencyPairSelector(s, currency),
      inventory.strikesForCurrencyPairAndExpirationSelector(s, currency, '27JUN25'),
      combos.comboGroupsCurrencySelector(s, currency),
      combos.futureSpreadsForCurrencySelector(s, currency),
      orders.triggerOrdersForCurrencySelector(s, currency),
      orders.userLocksForCurrencySelector(s, currency),
      user.positionsForCurrencySelector(s, currency),
      user.positionsForCurrencyPairSelector(s, currency),
    ]),
    inventory.instrumentsByKindSelector(s, ['option', 'future']),
    inventory.currenciesForInstrumentsSelector(s),
    inventory.currenciesForCombosSelector(s),
    combos.selectComboDetailsById(s, 'BTC-STRD-26SEP25-60000'),
    user.userTradeRightsSelector(s),
  ];
  const before = selectAll(store.getState());
  // These updates replace the user and inventory slices but leave the data behind the selected
  // values alone. Order 3 is a limit order and so must not touch the trigger orders. A selector
  // cached on a whole slice would fail here.
  store.dispatch(userActions.updatePortfolio(summary('BTC')));
  store.dispatch(inventoryActions.setConnectionState(true));
  store.dispatch(userActions.updateOrders([order('3')]));
  selectAll(store.getState()).forEach((selected, index) => {
    expect(selected).toBe(before[index]);
  });
  // An empty list of kinds means no filter, so the map of the store itself comes back instead of a
  // copy.
  expect(inventory.instrumentsByKindSelector(state, [])).toBe(state.inventory.instruments);
});

test('combos of a currency are grouped in display order', () => {
  const groups = combos.comboGroupsCurrencySelector(state, 'BTC');
  // Seven groups are expected even where most are empty, since the position tells the category.
  // The future spread comes first and the straddles fifth, sorted by expiry: 7JUN25 before
  // 27JUN25. The combo of BTC_USDC doesn't belong to BTC.
  expect(groups.map(({ combosIds }) => combosIds)).toEqual([[COMBOS[0]], [], [], [], [COMBOS[3], COMBOS[2]], [], []]);
  expect(combos.comboGroupsCurrencySelector(state, 'ETH')).toHaveLength(7);
});

test('a combo that is not listed gets its legs from its name', () => {
  expect(combos.selectComboDetailsById(state, 'BTC-STRD-27JUN25-60000')).toMatchObject({
    comboState: 'Active',
    type: 'Straddle',
    timestamps: { creation: 1, lastChange: 2 },
  });
  // The empty instrumentName and the state Inactive tell this result from a listed combo. The
  // legs, a call and a put with the same expiry and strike, can come only from the name.
  expect(combos.selectComboDetailsById(state, 'BTC-STRD-26SEP25-60000')).toMatchObject({
    comboState: 'Inactive',
    instrumentName: '',
    legs: [{ instrument_name: 'BTC-26SEP25-60000-C' }, { instrument_name: 'BTC-26SEP25-60000-P' }],
  });
});

test('selectors without a match', () => {
  // Pins down which empty value each selector gives. An unknown instrument is null among open
  // orders but undefined among trigger orders, where null stands for a missing name.
  expect(orders.openOrdersForInstrumentSelector(state, 'ETH-PERPETUAL')).toBeNull();
  expect(orders.triggerOrdersForInstrumentSelector(state, 'ETH-PERPETUAL')).toBeUndefined();
  expect(orders.triggerOrdersForInstrumentSelector(state, '')).toBeNull();
  expect(orders.portfolioForCurrencySelector(empty, 'BTC')).toBeNull();
  expect(orders.userLocksForCurrencySelector(empty, 'BTC')).toEqual({ locked: false });
  expect(user.positionForInstrumentSelector(state, undefined)).toBeNull();
  expect(user.isLoggedInSelector(empty)).toBe(false);
});

test('rights follow the scope, and cross collateral the latest notification', async () => {
  // Needs its own store, because the dispatches below change rights and portfolio.
  const { store: other, zolvantClient } = createTestStore({});
  expect(user.userWalletRightsSelector(other.getState())).toEqual({ read: false, write: false });
  // The store passes this same client to its thunks, so the replacement must be in place before
  // fetchScope is dispatched. A scope of trade:read grants reading without writing.
  zolvantClient.getScopeStringFromAuthData = () => 'trade:read';
  await other.dispatch(userAsyncActions.fetchScope());
  expect(user.userTradeRightsSelector(other.getState())).toEqual({ read: true, write: false });
  // Still undefined, not false, as neither the portfolio nor the account summaries hold a BTC
  // record.
  expect(user.crossCollateralEnabledSelector(other.getState())).toBeUndefined();
  other.dispatch(userActions.updatePortfolio(summary('BTC', { cross_collateral_enabled: true })));
  expect(user.crossCollateralEnabledSelector(other.getState())).toBe(true);
});

test('an instrument is available as soon as the list has loaded', () => {
  // The result is checked right after the first render, without waiting, since the instruments are
  // already in the store.
  const { result, rerender } = renderHook(useInstrumentObj, { ...app, initialProps: 'BTC-27JUN25' });
  expect(result.current).toMatchObject({ instrument_name: 'BTC-27JUN25', isFuture: true, expiration: '27JUN25' });
  rerender('');
  expect(result.current).toBeNull();
});
