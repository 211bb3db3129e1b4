/*
 * Checks how ticker records are converted and how a combo's figures are derived from its legs. Two
 * options, A bought and B sold, are the input of most tests; their prices are chosen so that the
 * results can be worked out by hand.
 */
import type { TickerRecord } from '../../api-client/types/instruments.ts';
import { calculateComboTicker, getComboTicker, transformTickerResponse } from './comboTicker.ts';

const option: TickerRecord = {
  instrument_name: 'BTC-27DEC24-60000-C',
  state: 'open',
  mark_price: 0.02,
  index_price: 60000,
  underlying_price: 60100,
  best_bid_price: 0.5,
  best_bid_amount: 3,
  best_ask_price: 0.75,
  best_ask_amount: 4,
  min_price: 0,
  max_price: 1,
  stats: { high: null, low: null, volume: 0, price_change: null },
  greeks: { delta: 0.5, gamma: 0.1 },
};

const A = transformTickerResponse(option);
const B = transformTickerResponse({
  ...option,
  instrument_name: 'BTC-27DEC24-70000-C',
  mark_price: 0.01,
  best_bid_price: 0.125,
  best_ask_price: 0.25,
  greeks: { delta: 0.2 },
});
/**
 * B is the sold leg, so its ask is needed for the implied bid but not for the implied ask.
 */
const withoutAsk = { ...B, priceSpread: { ...B.priceSpread, askPrice: undefined } };

const legs = [
  { instrument_name: A.instrumentName, amount: 1 },
  { instrument_name: B.instrumentName, amount: -1 },
];
const combo = { comboId: 'CS' };
const name = 'BTC-CS-27DEC24-60000_70000';

test('a side of the book without an amount has no price', () => {
  // Net delta is delta less mark price: 0.5 - 0.02 = 0.48. Greeks that the record lacks become 0.
  expect(A.greeks).toEqual({ delta: 0.5, gamma: 0.1, vega: 0, theta: 0, rho: 0, netDelta: 0.48 });
  const future = transformTickerResponse({ ...option, instrument_name: 'BTC-PERPETUAL', best_ask_amount: 0 });
  expect(future.greeks.netDelta).toBe(0);
  expect(future.priceSpread).toMatchObject({ askSize: 0, bidPrice: 0.5 });
  expect(future.priceSpread.askPrice).toBeUndefined();
});

test('prices and greeks of a combo are calculated from its legs', () => {
  const tickers = { [A.instrumentName]: A, [B.instrumentName]: B };
  const computed = calculateComboTicker(combo, tickers, legs, name);
  // The implied bid sells A at its bid and buys B at its ask: 0.5 - 0.25 = 0.25. The implied ask
  // does the opposite: 0.75 - 0.125 = 0.625.
  expect(computed.priceSpread).toMatchObject({ impliedBid: 0.25, impliedAsk: 0.625, mark: 0.01 });
  // B has a net delta of 0.2 - 0.01 = 0.19, and 0.48 - 0.19 = 0.29.
  expect(computed.greeks).toMatchObject({ delta: 0.3, gamma: 0.1, netDelta: 0.29 });
  expect(calculateComboTicker({ comboId: 'FS' }, tickers, legs, name).greeks.netDelta).toBe(0);
});

test('a missing price leaves only the side that needs it unknown', () => {
  const tickers = { [A.instrumentName]: A, [B.instrumentName]: withoutAsk };
  const { impliedBid, impliedAsk } = calculateComboTicker(combo, tickers, legs, name).priceSpread;
  expect([impliedBid, impliedAsk]).toEqual([undefined, 0.625]);
});

test('figures are unknown until every leg has a ticker', () => {
  // The last case has no legs at all, where a plain sum would give 0 instead of undefined.
  for (const [tickers, someLegs] of [
    [{ [A.instrumentName]: A }, legs],
    [{}, legs],
    [{}, []],
  ] as const) {
    const { priceSpread, greeks } = calculateComboTicker(combo, tickers, someLegs, name);
    const { mark, impliedBid, impliedAsk } = priceSpread;
    expect([mark, impliedBid, impliedAsk, greeks.delta, greeks.netDelta]).toEqual(Array(5).fill(undefined));
  }
});

test("a combo's own ticker has priority over its legs", () => {
  const own = { ...A, instrumentName: name };
  expect(getComboTicker(combo, { [name]: own }, legs, name)).toBe(own);
  // A structure without a name isn't looked up, so the figure is the -1 of a calculated ticker.
  expect(getComboTicker(combo, { '': own }, legs, '').underlyingPrice).toBe(-1);
});
