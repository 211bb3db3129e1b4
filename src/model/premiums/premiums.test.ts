/*
 * Checks the premium of futures over the index, its projection to a year, the deviation and the
 * lambda of options. A ticker carries no expiry, so the premiums depend on the instruments
 * registered under the same names and on the fake time. Figures that can't be determined are
 * expected as null, which differs from a real 0.
 */
import type { InstrumentRecord, TickerRecord } from '../../api-client/types/instruments.ts';
import { InstrumentsMap } from '../instruments/InstrumentsMap.ts';
import { getLambda } from './getLambda.ts';
import { getAnnualizedPremium, getDeviation, getPremiums } from './premiums.ts';

const DAY = 86_400_000;
const now = Date.UTC(2025, 5, 17, 8);
const future = 'BTC-27JUN25';
const perpetual = 'BTC-PERPETUAL';
const spread = 'BTC-FS-27JUN25_PERP';

/**
 * The defaults give a premium of 1 dollar and 1 %, so a test only names the figures that matter to
 * it.
 */
const tickerOf = (instrument_name: string, figures: Partial<TickerRecord> = {}) =>
  ({ instrument_name, mark_price: 101, index_price: 100, ...figures }) as TickerRecord;

const register = (expiration_timestamp: number) =>
  InstrumentsMap.setInstruments(
    Object.fromEntries(
      [future, perpetual, spread, 'BTC-27JUN25-50000-C'].map((instrument_name) => [
        instrument_name,
        { instrument_name, expiration_timestamp } as InstrumentRecord,
      ]),
    ),
  );

beforeAll(() => jest.useFakeTimers({ now }));
// Registers the ten days again before each test, because the table below replaces them with other
// expiries.
beforeEach(() => register(now + 10 * DAY));
afterAll(() => jest.useRealTimers());

// 1 % over 10 days is 1 * 365 / 10 = 36.5 % a year. The perpetual has no annualized premium, even
// though it is registered with an expiry here.
test('premiums of a dated future, a perpetual and an option', () => {
  expect(getPremiums(tickerOf(future))).toMatchObject({ premium: 1, premiumPercent: 1 });
  expect(getPremiums(tickerOf(future)).annualizedPremium).toBeCloseTo(36.5);
  expect(getPremiums(tickerOf(perpetual))).toEqual({ annualizedPremium: null, premium: 1, premiumPercent: 1 });
  expect(getPremiums(tickerOf('BTC-27JUN25-50000-C')).premium).toBeNull();
  expect(getPremiums(undefined).premium).toBeNull();
  const unknown = { annualizedPremium: null, premium: null, premiumPercent: null };
  expect(getPremiums(tickerOf(future, { mark_price: 0 }))).toEqual(unknown);
  expect(getPremiums(tickerOf(future, { index_price: undefined }))).toEqual(unknown);
});

// 2 % over two days gives 365 %, which is kept because the limit of 200 % applies only on the last
// day. With half a day left, 0.2 % gives 146 % and is kept, while 1 % would give 730 % and becomes
// null.
test.each([
  ['two days before', 2 * DAY, 102, 365],
  ['on the last day, below 200 %', DAY / 2, 100.2, 146],
  ['on the last day, above 200 %', DAY / 2, 101, null],
  ['at expiry', 0, 101, null],
])('the annualized premium %s', (_, untilExpiry, mark_price, percent) => {
  register(now + untilExpiry);
  const { annualizedPremium } = getPremiums(tickerOf(future, { mark_price }));
  // Math.round(null) is 0, so null has to bypass the rounding to stay distinguishable.
  expect(annualizedPremium && Math.round(annualizedPremium)).toBe(percent);
});

// The middle of bid 1 and ask 3 is 2, which is 1 % of the near leg's mark price of 200. Without
// that leg, or with an empty ask side, nothing is known.
test('the premium of a future spread is relative to its sold leg', () => {
  const book = { best_bid_price: 1, best_ask_price: 3, best_bid_amount: 10, best_ask_amount: 10 };
  const near = tickerOf(perpetual, { mark_price: 200 });
  const premiums = getPremiums(tickerOf(spread, book), near);
  expect(premiums).toMatchObject({ premium: null, premiumPercent: 1 });
  expect(premiums.annualizedPremium).toBeCloseTo(36.5);

  const unknown = { annualizedPremium: null, premium: null, premiumPercent: null };
  expect(getPremiums(tickerOf(spread, book))).toEqual(unknown);
  expect(getPremiums(tickerOf(spread, { ...book, best_ask_amount: 0 }), near)).toEqual(unknown);
});

// Ten days after expiry the factor is 365 / -10, so a premium of 1 % becomes -36.5 %.
test('the annualized premium changes its sign after the expiry', () => {
  expect(getAnnualizedPremium(100, 100, now + DAY)).toBe(0);
  expect(getAnnualizedPremium(101, 100, now - 10 * DAY)).toBeCloseTo(-36.5);
});

test('the deviation needs both sides of the book', () => {
  expect(getDeviation(52, 50, 50)).toBe('2.0');
  expect(getDeviation(undefined, 50, 50)).toBeNull();
});

// Inverse: (0.5 - 0.05) / 0.05 = 9. Linear: 50000 * 0.5 / 2500 = 10. A mark price of 0 is replaced
// by the tick size as divisor, 0.001 / 0.0001 = 10, which avoids a division by zero.
test.each([
  ['inverse', { delta: 0.5, markPrice: 0.05, tickSize: 0.0001 }, 9],
  ['linear', { delta: 0.5, markPrice: 2500, underlyingPrice: 50000, tickSize: 5 }, 10],
  ['without a mark price', { delta: 0.001, markPrice: 0, tickSize: 0.0001 }, 10],
  ['without greeks', { delta: undefined, markPrice: 0.05, tickSize: 0.0001 }, null],
])('lambda of an option, %s', (_, figures, lambda) => {
  expect(getLambda(figures)).toBe(lambda);
});
