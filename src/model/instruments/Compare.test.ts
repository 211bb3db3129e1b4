/*
 * Checks the sort orders by scrambling a correctly ordered list, sorting it and expecting the
 * original back.
 */
import { Compare } from './Compare.ts';

/**
 * Scrambles the same way on each run and leaves the input intact: 0, 1, 2, 3, 4 becomes 4, 2, 0,
 * 3, 1.
 */
const shuffled = <T>(items: readonly T[]): T[] =>
  [...items.filter((_, i) => i % 2), ...items.filter((_, i) => i % 2 === 0)].reverse();

test('currencies: the known ones first, the rest by name, pairs last', () => {
  const order = ['BTC', 'ETH', 'XRP', 'MATIC', 'USDC', 'USDT', 'USDE', 'EURR', 'USD', 'ADA', 'DOGE'];
  const pairs = ['BTC_USDC', 'BTC_USDT', 'ETH_USDC', 'ADA_USDC'];
  expect(shuffled([...order, ...pairs]).sort((a, b) => Compare.currencies(a, b))).toEqual([...order, ...pairs]);
});

test('instruments of all kinds have one order', () => {
  // Strikes compare as numbers, so 9000 precedes 50000, and 0d5 precedes 1.
  const order = [
    'BTC_USDC',
    'BTC_USDT',
    'BTC-PERPETUAL',
    'BTC-27JUN25',
    'BTC-1JAN26',
    'BTC-27JUN25-9000-C',
    'BTC-27JUN25-50000-C',
    'BTC-27JUN25-50000-P',
    'BTC-1JAN26-50000-C',
    'BTC-FS-27JUN25_PERP',
    'BTC-CS-27JUN25-50000_60000',
    'BTC-PS-27JUN25-60000_50000',
    'BTC_USDC-PERPETUAL',
    'ETH-PERPETUAL',
    'XRP_USDC-27JUN25-0d5-C',
    'XRP_USDC-27JUN25-1-C',
    'XRP_USDC-27JUN25-1d25-C',
    'XRP_USDC-27JUN25-2-C',
    'ADA_USDC-PERPETUAL',
  ];
  expect(shuffled(order).sort(Compare.instruments)).toEqual(order);
  // An empty name can't be split, so it ties.
  expect(Compare.instruments('', 'BTC-PERPETUAL')).toBe(0);
});

test('an invalid expiry throws', () => {
  // The code lacks its day.
  expect(() => Compare.instruments('BTC-JUN25', 'BTC-27JUN25')).toThrow('Invalid expiration date');
});
