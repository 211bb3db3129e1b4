/*
 * Checks which figure each kind of instrument takes its dollar profit from.
 */
import { getProfitInUsd } from './getProfitInUsd';

test.each([
  ['BTC-PERPETUAL', 500],
  ['BTC_USDC-PERPETUAL', 0.01],
  ['SOL_USDC-25JUN27-12.5-C', 0.01],
  ['BTC-25JUN27-100000-C', 7],
])('the profit of %s in dollars', (instrumentName, profit) => {
  // The figures differ so that each result reveals its source: 0.01 × 50,000 = 500, 0.01 × 1 =
  // 0.01, or 7 as given.
  const figures = { totalProfitLoss: 0.01, totalProfitLossUsd: 7, indexPrice: 1, positionIndexPrice: 50_000 };
  const rest = { direction: 'buy', roi: 1, markPrice: 1, entryPrice: 1 } as const;
  expect(getProfitInUsd({ instrumentName, ...figures, ...rest })).toBe(profit);
});
