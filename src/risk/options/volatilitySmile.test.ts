/*
 * Checks which volatility an option gets from the current smile at other prices, and which
 * instruments make up that smile. `smile` runs the whole path from market records to volatilities
 * for one put with strike 20000, so a test covers the choice of options as well as the
 * interpolation. Records hold percent, results are fractions.
 */
import { ImpliedVolatilityType } from '../enums';
import { byName, marketData } from '../testing/records';
import { getExpiryInstruments } from './volatilityBook';
import { calculateVolatilitySmileForDomain } from './volatilitySmile';

const { STICKY_DELTA, STICKY_STRIKE } = ImpliedVolatilityType;

const HOUR = 0.000114155;
const instrument = 'BTC-27DEC24-20000-P';
/**
 * The strikes of the smile are a factor of 1.25 apart and thus evenly spaced in moneyness.
 */
const book = byName([
  marketData('BTC-27DEC24-25000-P', { volatility: 50 }),
  marketData(instrument, { volatility: 60 }),
  marketData('BTC-27DEC24-16000-P', { volatility: 80 }),
  // These are not part of the smile
  marketData('BTC-27DEC24-18000-C', { volatility: 300 }),
  marketData('BTC-7JUN24-18000-P', { volatility: 300 }),
  marketData('BTC_USDC-27DEC24-18000-P', { volatility: 300 }),
  marketData('BTC-27DEC24', { volatility: 300 }),
]);

const smile = (domain: number[], mode: ImpliedVolatilityType, years = 0.25, records = book) =>
  calculateVolatilitySmileForDomain(domain, records, { instrument }, mode, years, HOUR);

test('the volatility is constant with sticky strike, for a single price, and without other strikes', () => {
  expect(smile([10000, 20000], STICKY_STRIKE)).toEqual([0.6, 0.6]);
  expect(smile([10000], STICKY_DELTA)).toEqual([0.6]);
  // One strike gives no curve, so the option keeps its own volatility, which is 60 by default in
  // these records.
  expect(smile([10000, 30000], STICKY_DELTA, 1, byName([marketData(instrument)]))).toEqual([0.6, 0.6]);
});

test('with sticky delta, an option gets the current volatility of its new moneyness', () => {
  // If the price rises by a quarter, the strike has the moneyness that 16000 has now
  const prices = [16000, 20000 * Math.sqrt(0.8), 20000, 25000];
  // The second price is halfway between two strikes in moneyness. Variance is averaged, not
  // volatility: the root of 0.305 is about 0.552.
  const halfway = Math.sqrt((0.36 + 0.25) / 2);
  const expected = [0.5, halfway, 0.6, 0.8].map((volatility) => expect.closeTo(volatility, 9));
  expect(smile(prices, STICKY_DELTA)).toEqual(expected);
  // With 0 years the minimum applies, which avoids a division by 0. Time scales all moneyness
  // alike, so the results stay the same.
  expect(smile(prices, STICKY_DELTA, 0)).toEqual(expected);
});

test('beyond the outer strikes, the volatility stays near theirs and has no jumps', () => {
  const prices = Array.from({ length: 4000 }, (_, i) => 1000 * 1.001 ** i);
  // Variance drops from 1 to 0.36 within one strike, so unlimited extrapolation would soon reach
  // 0.
  const steep = byName([marketData(instrument, { volatility: 100 }), marketData('BTC-27DEC24-21000-P')]);
  for (const records of [book, steep]) {
    const volatilities = smile(prices, STICKY_DELTA, 0.25, records);
    const [lowest = 0, highest = 0] = [volatilities[0], volatilities.at(-1)];
    // The lowest price has the lowest moneyness, which belongs to the highest strike.
    const ends = records === book ? [0.5, 0.8] : [0.6, 1];
    [lowest, highest].forEach((volatility, end) => {
      expect(volatility / (ends[end] ?? 0)).toBeGreaterThanOrEqual(0.8);
      expect(volatility / (ends[end] ?? 0)).toBeLessThanOrEqual(1.2);
    });
    const jumps = volatilities.slice(1).map((volatility, i) => Math.abs(volatility - (volatilities[i] ?? 0)));
    expect(Math.max(...jumps)).toBeLessThan(0.02);
  }
});

test('a selection expands to all options with the same expiry and type, then its futures', () => {
  const all = ['BTC-27DEC24-1-C', 'BTC-27DEC24-2-P', 'BTC-27DEC24-3-C', 'BTC-7DEC24-3-C', 'BTC-7DEC24'];
  expect(getExpiryInstruments(['BTC-7DEC24', 'BTC-27DEC24-9-C'], all)).toEqual([
    'BTC-27DEC24-1-C',
    'BTC-27DEC24-3-C',
    'BTC-7DEC24',
  ]);
});
