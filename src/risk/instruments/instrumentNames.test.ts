/*
 * Checks how instrument names are taken apart and sorted, and how times to expiry are calculated.
 * Tables of names cover expiries, currencies and types, a list in its final order covers the
 * sorting, and the last test covers year fractions and the implied rate.
 */
import { position } from '../testing/records';
import { getPositionTimeToExpiryandImpliedR, getTimeInYearsBetweenDates, offsetTimestampByDays } from './impliedRates';
import {
  getExpiryTimestampFromInstrumentString,
  getInstrumentBaseCurrency,
  getInstrumentCurrency,
  getInstrumentType,
  getOptionInstrumentParts,
  getPositionCurrency,
  getPositionType,
  isLinearPerpetual,
  PERPETUAL_EXPIRY,
} from './instrumentNames';
import { sortingInstrumentsPredicate } from './sortingInstrumentsPredicate';

// `Date.UTC` counts months from 0, so 5 is June. The name without a date must give NaN, which
// `toBe` treats as equal to itself.
test.each([
  ['BTC-7JUN24', Date.UTC(2024, 5, 7, 8)],
  ['ETH-27DEC24-3000-C', Date.UTC(2024, 11, 27, 8)],
  ['BTC-PERPETUAL', PERPETUAL_EXPIRY],
  ['BTC-FS-27JUN25_PERP', PERPETUAL_EXPIRY],
  ['BTC_USDC', Number.NaN],
])('%s expires at %d', (name, time) => expect(getExpiryTimestampFromInstrumentString(name)).toBe(time));

// Only names with USDC are split at the underscore; the USDT name keeps its whole first part as
// currency and base.
test.each([
  ['SOL_USDC-PERPETUAL', 'SOL', 'USDC', 'FUTURE', 'LINEAR_FUTURE', true],
  ['BTC_USDT-PERPETUAL', 'BTC_USDT', 'BTC_USDT', 'FUTURE', 'LINEAR_FUTURE', true],
  ['BTC_USDC-27DEC24', 'BTC', 'USDC', 'FUTURE', 'LINEAR_FUTURE', false],
  ['BTC-27DEC24', 'BTC', 'BTC', 'FUTURE', 'FUTURE', false],
  ['ETH-27DEC24-3000-C', 'ETH', 'ETH', 'OPTION', 'OPTION', false],
])('%s: currency %s, base %s, position %s, instrument %s', (name, currency, base, positionType, type, isPerpetual) => {
  expect([getInstrumentCurrency(name), getInstrumentBaseCurrency(name)]).toEqual([currency, base]);
  expect([getPositionType(name), getInstrumentType(name)]).toEqual([positionType, type]);
  expect(isLinearPerpetual(name)).toBe(isPerpetual);
  // A position's currency is everything before the first hyphen, so it is SOL_USDC where the
  // instrument's currency is SOL.
  expect(getPositionCurrency(position(name, 1, 1))).toBe(name.split('-')[0]);
});

test('"d" is the decimal point of a strike', () => {
  expect(getOptionInstrumentParts('XRP_USDC-27DEC24-2d35-P')).toEqual({
    currency: 'XRP_USDC',
    date: '27DEC24',
    strike: 2.35,
    direction: 'PUT',
  });
});

// The 50000 put in June precedes the 9000 call in December because expiry counts before strike.
// Strikes compare as numbers, as 9000 would follow 50000 in text order.
test('names are sorted by currency, kind, expiry, strike and type', () => {
  const order = [
    'BTC_USDC-PERPETUAL',
    'BTC_USDC-27DEC24',
    'BTC-PERPETUAL',
    'BTC-7JUN24',
    'BTC-27DEC24',
    'BTC-7JUN24-50000-P',
    'BTC-27DEC24-9000-C',
    'BTC-27DEC24-50000-C',
    'BTC-27DEC24-50000-P',
    'ETH-PERPETUAL',
    'XRP_USDC-27DEC24-2d1-C',
    'XRP_USDC-27DEC24-2d3-C',
  ];
  // Reversing makes sure that the order comes from the predicate. It works on a copy, since
  // `reverse` changes its array and `order` is still needed for the comparison.
  expect([...order].reverse().sort(sortingInstrumentsPredicate)).toEqual(order);
});

test('a year has 365 days, and expired instruments have a time to expiry of 0', () => {
  const now = Date.UTC(2024, 0, 1);
  const expiry = offsetTimestampByDays(now, 365);
  expect(getTimeInYearsBetweenDates(now, expiry)).toBe(1);
  const rate = Math.log(1.1);
  // After 73 of 365 days, 0.8 years are left. The rate still covers the whole year from `now`, so
  // it is the logarithm of 110 / 100.
  expect(getPositionTimeToExpiryandImpliedR(now, offsetTimestampByDays(now, 73), expiry, 100, 110)).toEqual({
    r: expect.closeTo(rate, 12),
    t: 0.8,
  });
  // One millisecond after expiry, the time would be negative and is cut to 0, while the rate stays
  // the same.
  expect(getPositionTimeToExpiryandImpliedR(now, expiry + 1, expiry, 100, 110)).toEqual({
    r: expect.closeTo(rate, 12),
    t: 0,
  });
});
