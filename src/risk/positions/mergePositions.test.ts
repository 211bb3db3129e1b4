/*
 * Checks that positions in one instrument merge into a single one with the right amount, price and
 * remaining fields.
 */
import { CurrencyType } from '../enums';
import { calculateFuturePnl } from '../profit/currentPnl';
import { position } from '../testing/records';
import { mergePositions } from './mergePositions';

const option = 'BTC-27DEC24-50000-C';

test.each([
  [
    [2, 100],
    [2, 200],
    [4, 150],
  ],
  [
    [2, 100],
    [-1, 200],
    [1, 0],
  ],
  [
    [0.1, 1],
    [-0.1, 2],
    [0, 0],
  ],
])('%j and %j of an option are %j', (first, second, [amount, averagePrice]) => {
  const [a = 0, atA = 0] = first;
  const [b = 0, atB = 0] = second;
  // The first position's own 9 and 9 must not show up, since its updated values take precedence.
  // In the second case the costs 200 and -200 cancel out, so the price is 0 although an amount of
  // 1 remains.
  const merged = mergePositions([
    position(option, 9, 9, { updatedAmount: a, updatedAveragePrice: atA }),
    position('ETH-PERPETUAL', 1, 1),
    position(option, b, atB, { uuid: 'second' }),
  ]);
  expect(merged.map(({ instrument }) => instrument)).toEqual([option, 'ETH-PERPETUAL']);
  expect(merged[0]).toEqual({
    ...position(option, amount ?? 0, averagePrice ?? 0),
    updatedAmount: null,
    updatedAveragePrice: null,
  });
});

test('merging positions in an inverse future keeps their profit', () => {
  const gain = ({ amount, averagePrice }: { amount: number; averagePrice: number }) =>
    calculateFuturePnl(CurrencyType.CRYPTO, amount, averagePrice, 80000);
  const purchases = [position('BTC-PERPETUAL', 1000, 50000), position('BTC-PERPETUAL', 3000, 100000)];
  const [merged] = mergePositions(purchases);
  // The cost is 0.02 + 0.03 coins, so the merged price is 4000 / 0.05 = 80000, not the weighted
  // average of 87500.
  expect(merged && gain(merged)).toBeCloseTo(
    purchases.map(gain).reduce((a, b) => a + b),
    12,
  );
});
