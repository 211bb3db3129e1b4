/*
 * Runs the reducer on small lists of instruments and checks the derived tables, the removal of
 * closed instruments and the reuse of unchanged records. The reducers also write to the global
 * InstrumentsMap, so some tests compare it with the state. Each loaded list replaces the map's
 * content, which keeps the tests independent of each other.
 */
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { instrument } from '../testing/records';
import type { InventoryState } from './InventoryState';
import { indicesHelper } from './indicesHelper';
import { type Inventory, inventoryActions, inventoryReducer } from './inventorySlice';

const { setInventory, updateInstrumentsList, removeInstruments, setConnectionState } = inventoryActions;

const currency = (code: string) => ({ currency: code, withdrawal_fee: 0, fee_precision: 4 });

const inventory = (names: string[], fields: Partial<Inventory> = {}): Inventory => ({
  instruments: names.map((name) => instrument(name)),
  currencies: [],
  allCurrencies: [],
  indexPriceNames: [],
  comboIndexNames: { futures: [], options: [] },
  ...fields,
});

/**
 * Starts from the initial state, as the reducer gets undefined for the state.
 */
const load = (names: string[], fields?: Partial<Inventory>): InventoryState =>
  inventoryReducer(undefined, setInventory(inventory(names, fields)));

// Five of the names are options. The spread BTC-FS-27JUN25_PERP is in none of the tables by kind,
// and the puts at 40000 and 50000 add no strikes.
test('instruments are sorted by kind, with the currencies and strikes that they offer', () => {
  const names = [
    'BTC-PERPETUAL',
    'BTC-27JUN25-60000-C',
    'BTC-27JUN25-50000-C',
    'BTC-27JUN25-40000-P',
    'BTC-7JUN25-50000-P',
    'SOL_USDC-27JUN25-0d5-C',
    'ETH_USDT',
    'BTC-FS-27JUN25_PERP',
  ];
  const state = load(names, {
    currencies: [currency('ETH'), currency('BTC')],
    allCurrencies: [currency('ETHW'), currency('ETH'), currency('BTC')],
  });
  expect(Object.keys(state.instruments)).toEqual(names);
  expect(Object.keys(state.futures)).toEqual(['BTC-PERPETUAL']);
  expect(Object.keys(state.options)).toHaveLength(5);
  expect(Object.keys(state.spots)).toEqual(['ETH_USDT']);
  expect(state.optionExpirations).toEqual({
    BTC: { '27JUN25': [50_000, 60_000], '7JUN25': [] },
    SOL_USDC: { '27JUN25': [0.5] },
  });
  expect(state).toMatchObject({
    currencySymbols: ['BTC', 'ETH'],
    allCurrencySymbols: ['BTC', 'ETH', 'ETHW'],
    currencyPairs: ['SOL_USDC'],
    settlementCurrencySymbols: ['BTC', 'USDC'],
    tradeCurrencySymbols: ['BTC', 'ETH', 'USDC', 'USDT'],
  });
  expect(Object.keys(InstrumentsMap.getInstruments())).toEqual(names);
});

// All three are inactive, but only the first is both an option and of a discontinued pair.
test('only inactive options of discontinued pairs are left out', () => {
  const state = inventoryReducer(
    undefined,
    updateInstrumentsList(
      ['ETH_USDC-27JUN25-3000-C', 'BTC-27JUN25-50000-C', 'ETH_USDC-PERPETUAL'].map((name) =>
        instrument(name, { is_active: false }),
      ),
    ),
  );
  expect(Object.keys(state.instruments)).toEqual(['BTC-27JUN25-50000-C', 'ETH_USDC-PERPETUAL']);
});

// In the first row BTC loses its only strike, so the expiry and then BTC itself disappear from the
// expirations. In the second row the closed put was the only option of BTC_USDC, whose empty list
// goes too, while BTC keeps its strike of 50000.
test.each([
  ['BTC-27JUN25-50000-C', ['BTC-PERPETUAL', 'BTC_USDC-27JUN25-0d5-P', 'BTC_USDC'], { BTC_USDC: { '27JUN25': [] } }],
  [
    'BTC_USDC-27JUN25-0d5-P',
    ['BTC-PERPETUAL', 'BTC-27JUN25-50000-C', 'BTC-27JUN25-50000-P', 'BTC_USDC'],
    { BTC: { '27JUN25': [50_000] } },
  ],
])('when %s closes, call and put of its strike are removed', (name, left, expirations) => {
  const names = ['BTC-PERPETUAL', 'BTC-27JUN25-50000-C', 'BTC-27JUN25-50000-P', 'BTC_USDC-27JUN25-0d5-P', 'BTC_USDC'];
  const state = inventoryReducer(load(names), removeInstruments([name]));
  expect(Object.keys(state.instruments)).toEqual(left);
  expect(state.optionExpirations).toEqual(expirations);
  // The map loses just the named instrument. The other option of the strike stays there until its
  // own name is passed.
  expect(Object.keys(InstrumentsMap.getInstruments())).toEqual(names.filter((other) => other !== name));
});

test('a reloaded list replaces only the records that have changed', () => {
  const steps = (tick_size: number) => ({ tick_size_steps: [{ above_price: 1, tick_size }] });
  const names = ['BTC-PERPETUAL', 'ETH-PERPETUAL', 'SOL-PERPETUAL'];
  // Builds new objects on every call, so equal references after the reload can only come from the
  // reducer keeping the old records. Only ETH gets the changed steps.
  const list = (changed = {}) => names.map((name) => instrument(name, name.startsWith('ETH') ? changed : steps(5)));
  const before = inventoryReducer(undefined, updateInstrumentsList(list(steps(5))));
  const after = inventoryReducer(before, updateInstrumentsList(list(steps(10))));
  expect(names.filter((name) => after.futures[name] !== before.futures[name])).toEqual(['ETH-PERPETUAL']);
  expect(after.instruments['ETH-PERPETUAL']).toMatchObject(steps(10));
});

// Everything but isConnected has to survive, so screens can still show their lists while offline.
test('the inventory stays during a break', () => {
  const state = inventoryReducer(load(['BTC-PERPETUAL']), setConnectionState(true));
  expect(inventoryReducer(state, setConnectionState(false))).toEqual({ ...state, isConnected: false });
});

// The second btc_usd is ignored. btc_usdc goes to USDC because its quote currency isn't usd.
test('price indexes are grouped by base currency, or by quote currency unless that is the dollar', () => {
  expect(indicesHelper(['btc_usd', 'eth_usd', 'btc_usdc', 'eth_usdc', 'btc_usd'])).toEqual({
    BTC: ['btc_usd'],
    ETH: ['eth_usd'],
    USDC: ['btc_usdc', 'eth_usdc'],
  });
});
