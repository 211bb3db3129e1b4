/*
 * Checks the Block RFQ selectors together with the helpers that read the instrument tree. One
 * store is filled with a small inventory, its state is read once, and all tests share that
 * snapshot without changing it. The selectors are called on the state itself, while the helpers
 * get the tree plus a currency and the choices made so far.
 */
import {
  getAvailableTypeAndCurrency,
  getBlockRfqInstrumentData,
  getFutureExpiries,
  getHedgeLegCurrencyPairs,
  getOptionExpiries,
  getSpotBaseCurrencies,
  getStrikes,
} from '../../model/block-rfq/instrumentTree';
import { inventoryActions } from '../inventory/inventorySlice';
import { createTestStore } from '../testing/createTestStore';
import { instrument } from '../testing/records';
import {
  blockRfqCurrencyPairsSelector,
  blockRfqInstruments,
  blockRfqProductOptionsSelector,
} from './blockRfqInstrumentSelectors';

/**
 * September comes before June here and the XRP strikes run from 2 down to 0.5, so the ascending
 * order expected below can only come from sorting.
 */
const NAMES = [
  'BTC-26SEP25-200-C',
  'BTC-26SEP25-200-P',
  'BTC-27JUN25-150-C',
  'BTC-26SEP25',
  'BTC-27JUN25',
  'BTC-PERPETUAL',
  'BTCZIVX-27JUN25',
  'ETH-PERPETUAL',
  'XRP_USDC-27JUN25-2-C',
  'XRP_USDC-27JUN25-1d5-C',
  'XRP_USDC-27JUN25-1-C',
  'XRP_USDC-27JUN25-0d5-C',
  'BTC_USDC-PERPETUAL',
  'ETH_USDC-PERPETUAL',
  'BTC_USDC',
  'ETH_USDC',
  'ETH_BTC',
];
/**
 * Puts the perpetuals after all dated futures when sorted by time.
 */
const FOREVER = Date.UTC(3000, 0);

const { store } = createTestStore({});
store.dispatch(
  inventoryActions.setInventory({
    instruments: [
      ...NAMES.map((name) =>
        instrument(name, name.endsWith('PERPETUAL') ? { expiration_timestamp: FOREVER } : undefined),
      ),
      instrument('SOL_USDC-PERPETUAL', { is_active: false }),
    ],
    currencies: [],
    allCurrencies: [],
    indexPriceNames: [],
    comboIndexNames: { futures: [], options: [] },
  }),
);
/**
 * Has to follow the dispatch: the state is a snapshot and would not show instruments that are
 * added later.
 */
const state = store.getState();
const instruments = blockRfqInstruments(state);
const inBtc = { instruments, currency: 'BTC' };
const inUsdc = { instruments, currency: 'USDC' };

test('each product of a currency is listed once', () => {
  const texts = (currency: string) =>
    blockRfqProductOptionsSelector(state, 'all', currency)[currency]?.map(({ productType, baseCurrency = '' }) =>
      `${productType} ${baseCurrency}`.trim(),
    );
  expect(texts('BTC')).toEqual(['options', 'futures', 'spot']);
  // SOL is listed although its only future is inactive, as the groups don't look at `is_active`.
  // The two linear perpetuals on BTC and ETH stay separate because their bases differ.
  expect(texts('USDC')).toEqual(['options XRP', 'futures BTC', 'futures ETH', 'futures SOL', 'spot']);
  // No instrument has SOL as its RFQ currency, so the entry exists but is undefined.
  expect(texts('SOL')).toBeUndefined();
  // BTC is the base of one pair and the quote of the other, and both count.
  expect(blockRfqCurrencyPairsSelector(state, 'spot', 'BTC')).toEqual(['BTC_USDC', 'ETH_BTC']);
  expect(blockRfqCurrencyPairsSelector(state, 'spot')).toEqual([]);
});

test('expiries are sorted by date and strikes by number', () => {
  expect(getOptionExpiries(inBtc)).toEqual(['27JUN25', '26SEP25']);
  // The tree holds the perpetual last because of its far-off time, so it is `getFutureExpiries`
  // that moves it to the front.
  expect(getFutureExpiries(inBtc)).toEqual(['PERPETUAL', '27JUN25', '26SEP25']);
  expect(getStrikes({ ...inUsdc, baseCurrency: 'XRP', expiry: '27JUN25' })).toEqual(['0.5', '1', '1.5', '2']);
  // The inactive SOL perpetual is missing from the tree, unlike from the product options above.
  expect(getFutureExpiries({ ...inUsdc, baseCurrency: 'SOL' })).toEqual([]);
  expect(getSpotBaseCurrencies(inUsdc)).toEqual(['BTC', 'ETH']);
});

// Incomplete legs get a default: the first expiry, its lowest strike and a call, or the perpetual
// for futures. A choice that is made but not listed, such as strike 9, gives undefined instead of
// a neighbour.
test.each([
  [
    'a whole option',
    { productType: 'options', expiry: '26SEP25', strike: 200, optionType: 'call' },
    'BTC-26SEP25-200-C',
  ],
  [
    'an option that nobody lists',
    { productType: 'options', expiry: '26SEP25', strike: 9, optionType: 'call' },
    undefined,
  ],
  ['an option without choices', { productType: 'options' }, 'BTC-27JUN25-150-C'],
  ['a future without an expiry', { productType: 'futures' }, 'BTC-PERPETUAL'],
  ['an option where only futures trade', { productType: 'options', currency: 'ETH' }, 'ETH-PERPETUAL'],
  ['a linear option', { productType: 'options', currency: 'USDC', baseCurrency: 'XRP' }, 'XRP_USDC-27JUN25-0d5-C'],
  ['a spot pair', { productType: 'spot', currency: 'USDC', baseCurrency: 'ETH' }, 'ETH_USDC'],
  ['a pair that nobody lists', { productType: 'spot', currency: 'USDC', baseCurrency: 'SOL' }, undefined],
] as const)('the instrument of %s', (_, leg, name) => {
  // The leg is spread last, so its own currency replaces BTC where it has one.
  expect(getBlockRfqInstrumentData({ ...inBtc, ...leg })?.instrument_name).toBe(name);
});

// Repeated bases give one pair, and XRP gives none, as the inventory has neither an XRP future nor
// an XRP spot pair. Spot legs in USDC can be hedged with both the inverse and the linear product.
test.each([
  ['options', 'BTC', [], ['BTC']],
  ['options', 'USDC', ['BTC', 'XRP', 'BTC'], ['BTC-USDC']],
  ['spot', 'USDC', ['BTC', 'ETH'], ['BTC', 'ETH', 'BTC-USDC', 'ETH-USDC']],
  ['spot', 'BTC', ['ETH'], []],
  ['futures', 'BTC', [], []],
] as const)('%s in %s on %j are hedged in %j', (productType, currency, baseCurrencies, pairs) => {
  expect(getHedgeLegCurrencyPairs({ instruments, productType, currency, baseCurrencies })).toEqual(pairs);
});

// The product type is kept, and the base is replaced only if that product doesn't trade on it:
// USDC has options on XRP alone, but futures on ETH.
test.each([
  ['options', undefined, 'options XRP'],
  ['options', 'ETH', 'options XRP'],
  ['futures', 'ETH', 'futures ETH'],
] as const)('%s on %s become %s in USDC', (currentProductType, currentBaseCurrency, choice) => {
  const { productType, baseCurrency } = getAvailableTypeAndCurrency({
    ...inUsdc,
    currentProductType,
    currentBaseCurrency,
  });
  expect(`${productType} ${baseCurrency}`).toBe(choice);
});
