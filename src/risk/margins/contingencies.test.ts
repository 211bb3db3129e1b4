/*
 * Checks the contingencies of options and futures, and the adjustment of amounts near the
 * underlying price. Each case of the table lists positions with their expected contingencies;
 * records are built from the names, and the whole result is compared at once.
 */
import { byName, marketData, position } from '../testing/records';
import { calculateContingencies, getAdjustStrikesPositions } from './contingencies';

/**
 * Uncovered short options cost 1 percent of their amount: 4 long at 21000 cover 4 of 10 short at
 * 22000, and the other 6 give 0.06. Cover is used up from the money outwards, so 5 long cover a
 * first short of 3 and only 2 of the next 3, which leaves 0.01.
 */
type Row = [name: string, amount: number, contingency: number];

// The underlying price is 20000
test.each<[string, Row[]]>([
  [
    'only long options',
    [
      ['BTC-7JUN24-21000-C', 5, 0],
      ['BTC-7JUN24-19000-P', 5, 0],
    ],
  ],
  ['a short option only', [['BTC-7JUN24-21000-C', -10, 0.1]]],
  [
    'a long nearer the money',
    [
      ['BTC-7JUN24-21000-C', 10, 0],
      ['BTC-7JUN24-22000-C', -10, 0],
    ],
  ],
  [
    'a long farther from the money',
    [
      ['BTC-7JUN24-22000-C', 10, 0],
      ['BTC-7JUN24-21000-C', -10, 0.1],
    ],
  ],
  [
    'a long that covers a part of the short',
    [
      ['BTC-7JUN24-21000-C', 4, 0],
      ['BTC-7JUN24-22000-C', -10, 0.06],
    ],
  ],
  [
    'a long that covers two shorts only in part',
    [
      ['BTC-7JUN24-21000-C', 5, 0],
      ['BTC-7JUN24-22000-C', -3, 0],
      ['BTC-7JUN24-23000-C', -3, 0.01],
    ],
  ],
  [
    'puts, from the money down',
    [
      ['BTC-7JUN24-19000-P', 10, 0],
      ['BTC-7JUN24-18000-P', -10, 0],
      ['BTC-7JUN24-21000-C', -1, 0.01],
    ],
  ],
  [
    'two shorts at a strike',
    [
      ['BTC-7JUN24-21000-C', -6, 0.06],
      ['BTC-7JUN24-21000-P', -4, 0.04],
    ],
  ],
  [
    'a call and a put that cancel out',
    [
      ['BTC-7JUN24-21000-C', 5, 0],
      ['BTC-7JUN24-21000-P', -5, 0],
    ],
  ],
  [
    'a strike at the underlying price',
    [
      ['BTC-7JUN24-19000-P', 5, 0],
      ['BTC-7JUN24-20000-C', -5, 0.05],
    ],
  ],
  [
    'another expiry or coin',
    [
      ['BTC-7JUN24-21000-C', 9, 0],
      ['BTC-28JUN24-22000-C', -1, 0.01],
      ['ETH-7JUN24-22000-C', -1, 0.01],
    ],
  ],
  [
    'decimal strikes',
    [
      ['XRP_USDC-7JUN24-20000d1-C', 5, 0],
      ['XRP_USDC-7JUN24-20000d3-C', -5, 0],
    ],
  ],
  [
    'futures',
    [
      ['BTC-PERPETUAL', -20000, -0.006],
      ['ETH-7JUN24', 20000, 0.009],
      ['XRP-7JUN24', 20000, 0],
    ],
  ],
])('contingencies of %s', (_, rows) => {
  const positions = rows.map(([name, amount]) => position(name, amount, 1));
  const records = byName(rows.map(([name]) => marketData(name)));
  // Results are keyed by `uuid`, so this relies on `position` using the name as the `uuid`, and a
  // name can appear only once in a case. `closeTo` allows for the rounding errors of decimal
  // fractions.
  const expected = rows.map(([name, , contingency]) => [name, expect.closeTo(contingency, 12)]);
  // Comparing whole objects also requires an entry of 0 for long and covered options.
  expect(calculateContingencies(positions, records)).toEqual(Object.fromEntries(expected));
});

// The result has no entry at all, because linear futures are neither of the two types that are
// calculated.
test('a linear future has no contingency', () => {
  const name = 'BTC_USDC-PERPETUAL';
  expect(calculateContingencies([position(name, 5, 1)], byName([marketData(name)]))).toEqual({});
});

// Near means within 10 percent, which is 2000 here. The strike 21000 is 1000 away, so half of the
// amount of 4 is left, while 22000 is the full distance away and keeps it.
test('amounts with strikes near the underlying price are reduced by their distance', () => {
  const positions = ['BTC-7JUN24-21000-C', 'BTC-7JUN24-22000-C'].map((name) => position(name, 4, 1));
  // One record is enough, since the underlying price is looked up for the first position only.
  const adjusted = getAdjustStrikesPositions(positions, byName([marketData('BTC-7JUN24-21000-C')]));
  expect(adjusted.map(({ amount, tradeInformation }) => [amount, tradeInformation.amount])).toEqual([
    [4, 2],
    [4, 4],
  ]);
});
