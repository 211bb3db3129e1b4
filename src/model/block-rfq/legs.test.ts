/*
 * Tests the block RFQ helpers for amounts, names, hedges, yields, notional values, price formats
 * and allocations, mostly with tables of inputs and results. The instruments are registered once
 * in the shared `InstrumentsMap` before the tests run, because helpers look up steps, kinds and
 * expiries there by name. `leg` and `hedge` build small records whose defaults, a bought leg and a
 * sold hedge at 50,000, the expected results rely on.
 */
import type { BlockRfqHedge } from '../../api-client/types/blockRfq.ts';
import type { Direction, InstrumentRecord } from '../../api-client/types/instruments.ts';
import { InstrumentsMap } from '../instruments/InstrumentsMap.ts';
import { formatLegs, getTotalAmount } from './draftAmounts.ts';
import { findGCD } from './findGCD.ts';
import { getInstrumentBasedFormattedValue } from './getInstrumentBasedFormattedValue.ts';
import { getNotionalValue } from './getNotionalValue.ts';
import { constructInstrumentName, getHedgeLegInstrumentName, getRfqCurrency } from './instrumentNames.ts';
import isBasisTrade from './isBasisTrade.ts';
import { getLegsWithRatio } from './legAmounts.ts';
import {
  type BlockRfqTradeAllocation,
  getBlockRfqAllocationAmountStep,
  getIsAllocationPossible,
  isBlockRfqTradeAllocation,
} from './tradeAllocations.ts';
import { aggregatePriceForRfq, getOrderDirectionForRfq, getQuotesWithYieldValue } from './tradedRfq.ts';

const YEAR = 365 * 24 * 3600 * 1000;
const CALL = 'BTC-27DEC24-60000-C';
const HIGHER_CALL = 'BTC-27DEC24-70000-C';

/**
 * The cast allows records with only the fields that the tests need.
 */
const registered = (instrument_name: string, fields: Partial<InstrumentRecord>) =>
  [instrument_name, { instrument_name, is_active: true, ...fields } as InstrumentRecord] as const;

beforeAll(() => {
  // The minimum of 25 differs from the options' `min_trade_amount` of 0.1 on purpose of the
  // allocation test below: its steps follow from 0.1.
  const block = (block_trade_tick_size: number) => ({ block_trade_tick_size, block_trade_min_trade_amount: 25 });
  // The dated future expires half a year and 30 seconds after the setup, which the yield test
  // needs for its annual rate. BTC-28MAR25 must stay out of this list, since that test expects no
  // yield for it.
  InstrumentsMap.setInstruments(
    Object.fromEntries([
      registered('BTC_USDC', { kind: 'spot', base_currency: 'BTC', quote_currency: 'USDC' }),
      registered('BTC-PERPETUAL', { kind: 'future', ...block(0.01) }),
      registered('BTC-27DEC24', { kind: 'future', expiration_timestamp: Date.now() + YEAR / 2 + 30_000 }),
      registered(CALL, { kind: 'option', min_trade_amount: 0.1, ...block(0.0001) }),
      registered(HIGHER_CALL, { kind: 'option', min_trade_amount: 0.1, ...block(0.01) }),
    ]),
  );
});

/**
 * The cast lets a leg go without an amount, like one in an unfinished draft.
 */
const leg = (instrument_name: string, amount?: number, direction: Direction = 'buy') => ({
  instrument_name,
  amount: amount as number,
  direction,
});

// For 0.3, 0.2 and 0.5, the divisor of the first two is 0.1, which also divides 0.5. The single −3
// keeps its sign because the reduction has no second value to combine it with.
test.each([
  [[0.3, 0.2, 0.5], 0.1],
  [[2, 0, undefined, 4], 2],
  [[-3], -3],
  [[0, 0], 0],
  [[], undefined],
])('the greatest common divisor of %j is %p', (values, divisor) => {
  expect(findGCD(values)).toBe(divisor);
});

test('ratios are multiples of the RFQ amount', () => {
  // The common divisor of 0.3 and 0.2 is 0.1, so the ratios are 3 and 2.
  expect(getLegsWithRatio([leg(CALL, 0.3), leg(HIGHER_CALL, 0.2)]).map(({ ratio }) => ratio)).toEqual([3, 2]);
});

// The spread stores 1 and −1 although both legs are bought. Custom legs are divided by their
// common divisor, 2, and a missing amount stays missing.
test.each([
  ['Option Spread', [10, 10], [1, -1], 10],
  ['Custom', [2, 4, 6], [1, 2, 3], 2],
  ['Custom', [2, undefined], [1, undefined], 2],
  ['Option Spread', [], [], 10],
])('a draft of strategy %s with amounts %j stores %j', (strategy, amounts, kept, total) => {
  const legs = amounts.map((amount) => leg(CALL, amount));
  expect(formatLegs({ strategy, legs }).map(({ amount }) => amount)).toEqual(kept);
  // This function is from `draftAmounts.ts`, not its namesake in `legAmounts.ts`. The 10 is the
  // result for a spread even without legs, while custom legs give their own divisor.
  expect(getTotalAmount(strategy, legs, 10)).toBe(total);
});

test.each([
  ['a future', { productType: 'futures', quoteCurrency: 'BTC', expiry: 'PERPETUAL' }, 'BTC-PERPETUAL'],
  ['a put', { expiry: '27DEC24', strike: 60000, optionType: 'put' }, 'BTC-27DEC24-60000-P'],
  [
    'a linear option',
    { baseCurrency: 'XRP', expiry: '27DEC24', strike: 2.5, optionType: 'call' },
    'XRP_BTC-27DEC24-2d5-C',
  ],
  ['a spot pair with an old expiry', { productType: 'spot', baseCurrency: 'ETH', expiry: '27DEC24' }, 'ETH_BTC'],
  ['a spot pair without a base', { productType: 'spot', expiry: '27DEC24' }, ''],
  ['a linear future without an expiry', { productType: 'futures', baseCurrency: 'ETH' }, ''],
] as const)('the choices of %s make a name', (_, choices, name) => {
  // The defaults come before the choices so that a row can replace them. A linear future without
  // an expiry must give an empty name, since ETH_BTC alone would be the spot pair.
  expect(constructInstrumentName({ productType: 'options', quoteCurrency: 'BTC', ...choices })).toBe(name);
});

test('hedge instruments are named by pair and expiry, and RFQ currencies follow from instrument names', () => {
  expect(getHedgeLegInstrumentName('BTC-USDC', '27DEC24')).toBe('BTC_USDC-27DEC24');
  expect(getHedgeLegInstrumentName('ETH', 'PERPETUAL')).toBe('ETH-PERPETUAL');
  const names = ['ETH-27DEC24', 'ETH-27DEC24-3000-C', 'BTC_USDC', 'ETH_USDC-PERPETUAL'];
  // Inverse instruments give their base currency, spot and linear ones their quote currency.
  expect(names.map(getRfqCurrency)).toEqual(['ETH', 'ETH', 'USDC', 'USDC']);
});

const hedge = (instrument_name: string, amount: number, price = 50_000): BlockRfqHedge => ({
  instrument_name,
  amount,
  price,
  direction: 'sell',
});

test.each([
  ['a future of a like size', [leg('BTC_USDC')], hedge('BTC_USDC-PERPETUAL', 10.4), true],
  ['one that is 5 % off', [leg('BTC_USDC')], hedge('BTC_USDC-PERPETUAL', 10.5), false],
  ['one in dollars', [leg('BTC_USDC')], hedge('BTC-PERPETUAL', 500_000), true],
  ['one on the same side', [leg('BTC_USDC', 10, 'sell')], hedge('BTC-PERPETUAL', 500_000), false],
  ['a hedge of an option', [leg(CALL)], hedge('BTC-PERPETUAL', 500_000), false],
  ['a hedge of two legs', [leg('BTC_USDC'), leg('BTC_USDC')], hedge('BTC-PERPETUAL', 500_000), false],
  ['no hedge', [leg('BTC_USDC')], undefined, false],
])('%s: is a basis trade or not', (_, legs, future, expected) => {
  // The RFQ amount of 10 puts the excluded limits at 9.5 and 10.5.
  expect(isBasisTrade(legs, future, 10)).toBe(expected);
});

// The perpetual has no expiry, so its yield is the plain difference in dollars. For the dated
// future, 51,000 over 50,000 is 2 % in half a year, or 4 % a year.
test.each([
  ['BTC-PERPETUAL', 50_100, '+$100.00'],
  ['BTC-PERPETUAL', 49_900, '$ -100.00'],
  ['BTC-27DEC24', 51_000, '+4.00%'],
  ['BTC-28MAR25', 51_000, undefined],
])('a hedge with %s at %d yields %s over a quote of 50,000', (name, price, text) => {
  const [quote] = getQuotesWithYieldValue({ quotes: [{ price: 50_000 }], hedge: hedge(name, 1, price) });
  expect(quote?.yield).toBe(text);
});

test('a traded RFQ has an average price and the direction of the user', () => {
  const trades = [
    { price: 0.1, amount: 1, direction: 'sell' },
    { price: 0.2, amount: 3, direction: 'sell' },
  ] as const;
  // Weighted by amount: (0.1 × 1 + 0.2 × 3) / 4 = 0.175.
  expect(aggregatePriceForRfq({ trades: [...trades] })).toBe(0.175);
  expect(aggregatePriceForRfq({})).toBeNaN();
  // The same sales count as a purchase for the maker, who is on the other side.
  expect(getOrderDirectionForRfq({ role: 'maker', trades: [...trades] })).toBe('buy');
  expect(getOrderDirectionForRfq({ role: 'taker', trades: [...trades] })).toBe('sell');
  expect(getOrderDirectionForRfq({ role: 'maker' })).toBeUndefined();
});

test('the notional value is in dollars and leaves out legs without an index price', () => {
  const amount = 10;
  const index_prices = { btc_usd: 50_000, btc_usdc: 49_000, eth_btc: 0.04 };
  const dollarsOf = (name: string) =>
    getNotionalValue({ amount, index_prices, legs: [{ instrument_name: name, direction: 'sell', ratio: 2 }] });
  // A ratio of 2 and an amount of 10 make 20 of each instrument. The direction doesn't matter:
  // sold legs count as positive. ETH_USDC gives 0 because `index_prices` has no eth_usdc.
  expect(['BTC-PERPETUAL', CALL, 'BTC_USDC', 'BTC_USDC-27DEC24-60000-C', 'ETH_USDC', 'ETH_BTC'].map(dollarsOf)).toEqual(
    [20, 1_000_000, 980_000, 980_000, 0, 40_000],
  );
  // The hedge's amount is a total and isn't multiplied by the RFQ amount.
  expect(getNotionalValue({ amount, legs: [], hedge: hedge('BTC-PERPETUAL', 700), index_prices })).toBe(700);
});

// Tick sizes of 0.0001 and 0.01 give four and two decimals, and the two calls together use the
// fewer. Next to an option, the perpetual affects neither decimals nor currency, whichever leg
// comes first.
test.each([
  [[CALL], 0.0125, { showTrailingCurrency: true }, '0.0125 BTC'],
  [[CALL, HIGHER_CALL], -0.5, {}, '\u00a0-0.50'],
  [['BTC-PERPETUAL'], 63250.5, { showTrailingCurrency: true }, '$63,250.50'],
  [[CALL, 'BTC-PERPETUAL'], 0.1254, {}, '0.1254'],
  [['BTC-PERPETUAL', CALL], 0.1254, { showTrailingCurrency: true }, '0.1254 BTC'],
  [[CALL], 3, { decimalPlaces: 1, showPlusSign: true }, '+3.0'],
])('the price of %j, %d, is formatted as its legs are quoted', (names, value, options, text) => {
  expect(getInstrumentBasedFormattedValue({ legs: names.map((name) => leg(name)), value, ...options })).toBe(text);
});

// A leg of twice the total halves the step of 0.1 to 0.05, but a leg at ratio 1 beside it keeps
// the step at 0.1. With a total of 0.25, two steps of 0.1 fit and a third doesn't.
test.each([
  ['a straddle', 10, [10, 10], 0.1, 100],
  ['a ratio spread', 10, [10, 20], 0.1, 100],
  ['a leg of twice the total', 10, [20], 0.05, 200],
  ['a ratio that divides nothing', 0.25, [0.75], 0.1, 2],
])('the allocation step of %s', (_, totalAmount, amounts, step, most) => {
  const structure = { totalAmount, validLegs: amounts.map((amount) => leg(CALL, amount)) };
  expect(getBlockRfqAllocationAmountStep(structure)).toBe(step);
  // The array has empty slots, as only the number of allocations is tested.
  const isPossible = (count: number) =>
    getIsAllocationPossible({ ...structure, tradeAllocations: Array<BlockRfqTradeAllocation>(count) });
  expect([isPossible(most), isPossible(most + 1)]).toEqual([true, false]);
});

// An empty list counts as complete; otherwise a missing, zero or negative amount makes it
// incomplete.
test.each([
  [[], true],
  [[1, 2], true],
  [[1, undefined], false],
  [[1, 0], false],
  [[-1], false],
])('allocations of %j are complete: %p', (amounts, isComplete) => {
  const allocations = amounts.map((amount) => ({ user_id: 1, accountName: 'me', isMainAccount: true, amount }));
  expect(isBlockRfqTradeAllocation(allocations)).toBe(isComplete);
});
