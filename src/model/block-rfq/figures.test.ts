/*
 * Checks the figures of block RFQs against one small set of tickers and instruments: prices per
 * unit, greeks, hedge size, fee discount and the positions for a margin estimate. The instrument
 * records are registered once before the tests, since names alone don't tell whether an instrument
 * is active or which steps it trades in. Expected values follow from the tickers below by hand.
 */
import type { Direction, InstrumentRecord, TickerRecord } from '../../api-client/types/instruments.ts';
import { transformTickerResponse } from '../combos/comboTicker.ts';
import { InstrumentsMap } from '../instruments/InstrumentsMap.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { calculateBlock } from './calculateBlock.ts';
import { calculateFeeDiscount } from './calculateFeeDiscount.ts';
import { getInstrumentsForEstimatedPM } from './getInstrumentsForEstimatedPM.ts';
import { calculateHedgeValues } from './hedgeValues.ts';

const CALL = 'BTC-27DEC24-60000-C';
const HIGHER_CALL = 'BTC-27DEC24-70000-C';
const LINEAR_CALL = 'BTC_USDC-27DEC24-60000-C';
const EXPIRED = 'BTC-1DEC24-60000-C';
const ETH_CALL = 'ETH-27DEC24-3000-C';
const PERPETUAL = 'BTC-PERPETUAL';
const LINEAR_PERPETUAL = 'BTC_USDC-PERPETUAL';

/**
 * Only the two futures used as hedges need steps, for rounding the hedge's amount and price.
 */
const STEPS: Record<string, Partial<InstrumentRecord>> = {
  [PERPETUAL]: { min_trade_amount: 10, block_trade_tick_size: 0.5 },
  [LINEAR_PERPETUAL]: { min_trade_amount: 0.001, block_trade_tick_size: 0.5 },
};

/**
 * A price of 0 also gives an amount of 0, which stands for an empty side of the book. Without a
 * delta the ticker has no greeks.
 */
const ticker = (name: string, mark_price: number, bid: number, ask: number, delta?: number) =>
  transformTickerResponse({
    instrument_name: name,
    mark_price,
    best_bid_price: bid,
    best_bid_amount: bid && 1,
    best_ask_price: ask,
    best_ask_amount: ask && 1,
    greeks: delta === undefined ? undefined : { delta },
  } as TickerRecord);

const tickers = {
  [CALL]: ticker(CALL, 0.06, 0.05, 0.07, 0.5),
  [HIGHER_CALL]: ticker(HIGHER_CALL, 0.02, 0.01, 0, 0.2),
  [LINEAR_CALL]: ticker(LINEAR_CALL, 3000, 2900, 3100, 0.5),
  [EXPIRED]: ticker(EXPIRED, 0.01, 0, 0, 0.1),
  [ETH_CALL]: ticker(ETH_CALL, 0.01, 0, 0, 0.1),
  [PERPETUAL]: ticker(PERPETUAL, 50_000, 49_999, 50_001),
  BTC_USDC: ticker('BTC_USDC', 50_000, 49_999, 50_001),
};

// Includes two instruments that have no ticker here. The expired call differs from the other
// options only by being inactive.
beforeAll(() => {
  const names = [...Object.keys(tickers), LINEAR_PERPETUAL, 'ETH_USDC'];
  const records = names.map((instrument_name): [string, InstrumentRecord] => {
    const parts = ZolvantTypes.splitInstrument(instrument_name);
    const { kind, base_currency, quote_currency, settlement_currency } = parts ?? {};
    const record = { instrument_name, kind, base_currency, quote_currency, settlement_currency };
    return [
      instrument_name,
      { ...record, is_active: instrument_name !== EXPIRED, ...STEPS[instrument_name] } as InstrumentRecord,
    ];
  });
  InstrumentsMap.setInstruments(Object.fromEntries(records));
});

/**
 * The sign of the amount becomes the direction, so tests can write sold legs as negative numbers;
 * 0 counts as sold.
 */
const leg = (instrument_name: string, amount: number) => ({
  instrument_name,
  amount: Math.abs(amount),
  direction: (amount > 0 ? 'buy' : 'sell') as Direction,
});

// The spread's unit is 10, the divisor of both amounts. Its mark is 0.06 - 0.02 and its ask 0.07 -
// 0.01, but the higher call has no ask to buy at, so there is no bid. In the ratio case the legs
// are 0.3 and 0.6 with a unit of 0.3, hence a mark of 0.06 + 2 * 0.02 = 0.1.
test.each([
  [
    'a spread',
    { legs: [leg(CALL, 10), leg(HIGHER_CALL, -10)] },
    { mark: 0.04, impliedBid: undefined, impliedAsk: 0.06 },
  ],
  ['a single sold leg', { legs: [leg(CALL, -5)] }, { mark: 0.06, impliedBid: 0.07, impliedAsk: 0.05 }],
  [
    'ratios of an amount',
    { amount: 0.3, legs: [1, 2].map((ratio) => ({ ...leg([CALL, HIGHER_CALL][ratio - 1] ?? '', 1), ratio })) },
    { mark: 0.1, impliedBid: 0.07 },
  ],
  ['a leg without a ticker', { legs: [leg(CALL, 1), leg('BTC-27DEC24-9-C', 1)] }, { mark: undefined }],
  ['legs without amounts', { legs: [leg(CALL, 0)] }, { mark: undefined }],
  [
    'legs quoted in coins and in dollars',
    { legs: [leg(CALL, 10), leg(PERPETUAL, -100_000)] },
    { mark: undefined, impliedBid: undefined, impliedAsk: undefined },
  ],
])('the prices of %s are per unit', (_, block, prices) => {
  const figures = calculateBlock(block, tickers);
  // The calculated figures win on the left and the expected prices on the right, so just the
  // prices listed in a case are compared.
  expect({ ...prices, ...figures }).toEqual({ ...figures, ...prices });
});

// Greeks cover the whole amount: the spread has 10 * 0.5 - 10 * 0.2 = 3, and net of premiums 10 *
// 0.44 - 10 * 0.18 = 2.6. The 100,000 dollars sold at 50,000 count as -2 coins in both deltas.
test.each([
  ['a spread, for its whole amount', [leg(CALL, 10), leg(HIGHER_CALL, -10)], { delta: 3, netDelta: 2.6 }],
  ['an option and dollars of a future', [leg(CALL, 10), leg(PERPETUAL, -100_000)], { delta: 3, netDelta: 2.4 }],
  ['linear options, without a net delta', [leg(LINEAR_CALL, 2)], { delta: 1, netDelta: undefined }],
  ['a covered call, with its coins', [leg(LINEAR_CALL, -2), leg('BTC_USDC', 2)], { delta: 1, netDelta: undefined }],
  ['futures: none', [leg(PERPETUAL, 10)], undefined],
  ['an expired leg: none', [leg(CALL, 1), leg(EXPIRED, 1)], undefined],
  ['two coins: none', [leg(CALL, 1), leg(ETH_CALL, 1)], undefined],
])('the greeks of %s', (_, legs, greeks) => {
  const { delta, netDelta } = calculateBlock({ legs }, tickers).greeks ?? {};
  expect({ delta, netDelta }).toEqual({ delta: undefined, netDelta: undefined, ...greeks });
});

const signed = (name: string, amount: number) => ({ instrument_name: name, amount });
/** One coin and a sold call with a delta of 0.5. */
const COVERED_CALL = { amount: 0.5, direction: 'sell' };
/**
 * The mark lies off the tick of 0.5 on purpose: the hedge's price is rounded to 50,000, while the
 * price range is 1% around the unrounded mark.
 */
const market = { mark_price: 50_000.2, index_price: 50_000 };

// The hedge takes the side opposite to the delta. Inverse hedges are sized in dollars, 2.6 *
// 50,000 = 130,000, and linear ones in coins. The ETH spot leg adds nothing to a BTC hedge, and a
// delta of 0.00005 is under the minimum of 0.001, which gives 0.
test.each([
  // 2.6 BTC, in dollars
  ['inverse options', PERPETUAL, [signed(CALL, 10), signed(HIGHER_CALL, -10)], { amount: 130_000, direction: 'sell' }],
  // 4.4 BTC less 2 BTC
  [
    'an option and dollars of a future',
    PERPETUAL,
    [signed(PERPETUAL, -100_000), signed(CALL, 10)],
    { amount: 120_000, direction: 'sell' },
  ],
  ['sold linear options', LINEAR_PERPETUAL, [signed(LINEAR_CALL, -3)], { amount: 1.5, direction: 'buy' }],
  ['spot', LINEAR_PERPETUAL, [signed('BTC_USDC', 2), signed('ETH_USDC', 9)], { amount: 2, direction: 'sell' }],
  ['a covered call', LINEAR_PERPETUAL, [signed(LINEAR_CALL, -1), signed('BTC_USDC', 1)], COVERED_CALL],
  [
    'a covered call with its legs swapped',
    LINEAR_PERPETUAL,
    [signed('BTC_USDC', 1), signed(LINEAR_CALL, -1)],
    COVERED_CALL,
  ],
  ['a delta below the minimum amount', LINEAR_PERPETUAL, [signed(LINEAR_CALL, 0.0001)], { amount: 0 }],
  ['a leg without a ticker', PERPETUAL, [signed(CALL, 1), signed(EXPIRED, 1)], { amount: undefined }],
])('the hedge of %s covers its delta', (_, hedge, legs, values) => {
  // The expired call has a ticker for the greeks test, so it is removed here to leave one leg
  // without figures.
  const { [EXPIRED]: _missing, ...known } = tickers;
  const result = calculateHedgeValues(legs, hedge, known, market);
  expect(result).toMatchObject({ price: 50_000, priceRange: { min: 49_500.198, max: 50_500.202 }, indexPrice: 50_000 });
  expect({ ...values, ...result }).toEqual({ ...result, ...values });
});

test('a hedge has no figures without a price', () => {
  expect(calculateHedgeValues([signed(CALL, 1)], PERPETUAL, tickers, undefined)).toEqual({});
});

// Up to 1.05 times the delta is free. Selling 14 against 10 leaves 3.5 charged, a quarter, and the
// discount of 75% is rounded to 80%. For 20, 9.5 is charged and 52.5% becomes 50%.
test.each([
  ['the delta', 'sell', 10, '100%'],
  ['twice the delta', 'sell', 20, '50%'],
  ['somewhat more than the delta', 'sell', 14, '80%'],
  ['nothing and adds to the delta', 'buy', 10, undefined],
  ['nothing', 'sell', 0, undefined],
] as const)('the fee discount of a hedge that covers %s', (_, hedgeDirection, amount, discount) => {
  const shared = { hedgeDirection, hedgeIndexPrice: 50_000, delta: 10 };
  const linear = { ...shared, hedgeAmount: amount, hedgeLegInstrumentName: LINEAR_PERPETUAL };
  // The same hedge in dollars must give the same discount, as the delta is converted at the index
  // price.
  const inverse = { ...shared, hedgeAmount: amount * 50_000, hedgeLegInstrumentName: PERPETUAL };
  expect(calculateFeeDiscount({ ...linear, instrumentNames: [LINEAR_CALL] })).toBe(discount);
  expect(calculateFeeDiscount({ ...inverse, instrumentNames: [CALL, HIGHER_CALL] })).toBe(discount);
  // Legs of two currency pairs rule out a discount, even where the hedge matches the delta.
  expect(calculateFeeDiscount({ ...linear, instrumentNames: [LINEAR_CALL, 'ETH_USDC'] })).toBeUndefined();
});

// Positions in one instrument are netted with their signs: 0.1 bought and 0.3 sold leave 0.2 sold.
test('the margin estimate adds up a leg and a hedge in the same future', () => {
  const legs = [leg(LINEAR_CALL, 2), leg(LINEAR_PERPETUAL, 0.1)];
  expect(getInstrumentsForEstimatedPM(legs, leg(LINEAR_PERPETUAL, -0.3))).toEqual({
    [LINEAR_CALL]: { amount: 2, direction: 'buy' },
    [LINEAR_PERPETUAL]: { amount: 0.2, direction: 'sell' },
  });
});
