/*
 * Checks the figures of single positions against the local exchange and against results worked out
 * by hand. `calculate` sends one position through the whole calculation, with an index price of
 * 20000 for BTC and the system time fixed at the evaluation time. The last test calls the greeks
 * directly, because it needs exact times to expiry.
 */
import { Clock } from '../../../local-exchange/Clock';
import { Markets } from '../../../local-exchange/markets/Markets';
import { optionPrice } from '../../../local-exchange/markets/optionPrice';
import { Currency, OptionType } from '../enums';
import { isLinearOptionInstrument } from '../instruments/instrumentNames';
import { marketDataOf } from '../instruments/marketDataOf';
import { calculateOptionGreeks } from '../options/greeks';
import { byName, marketData, position } from '../testing/records';
import { getPositionsCalculations } from './getPositionsCalculations';

const now = Date.UTC(2026, 0, 5, 12);

// Code that reads the system time must see the same moment as the evaluation time, or the times to
// expiry would differ.
beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());

const calculate = (currency: Currency, record: ReturnType<typeof marketData>, amount: number, price: number) => {
  const { positionsCalculations } = getPositionsCalculations(
    currency,
    now,
    [position(record.instrument, amount, price), position('ETH-PERPETUAL', 1, 1)],
    byName([record]),
    { BTC: 20000 },
  );
  // The ETH position has no market data and must be left out. The test positions have their
  // instrument as `uuid`.
  expect(Object.keys(positionsCalculations)).toEqual([record.instrument]);
  const calculations = positionsCalculations[record.instrument];
  if (!calculations) throw new Error('not calculated');
  return calculations;
};

test('greeks match those of the exchange, times the amount', () => {
  const { tickers, instruments } = new Markets(new Clock());
  // Options with a day or less to go are left out, as their theta only covers the remaining time.
  const options = instruments
    .all()
    .filter(({ kind, expiration_timestamp }) => kind === 'option' && expiration_timestamp > now + 86400000);
  for (const { instrument_name } of options) {
    const ticker = tickers.of(instrument_name);
    const { greeks } = calculate(Currency.BTC, marketDataOf(ticker), -2, 1);
    for (const name of ['delta', 'gamma', 'vega', 'theta', 'rho'] as const) {
      // A greek that the exchange lacks becomes NaN, which fails the comparison instead of passing
      // as 0.
      const expected = -2 * (ticker.greeks?.[name] ?? Number.NaN);
      // The exchange rounds greeks and volatilities
      expect(Math.abs(greeks[name] - expected)).toBeLessThan(2e-5 + 2e-3 * Math.abs(expected));
    }
    const coinValue = isLinearOptionInstrument(instrument_name) ? 0 : ticker.mark_price;
    // The premium of an inverse option is paid in the coin, so net delta is delta less the
    // position's value in coins. With an amount of -2, that adds twice the mark price.
    expect(greeks.netDelta).toBeCloseTo(greeks.delta + 2 * coinValue, 9);
  }
  // Without this, an empty list would pass.
  expect(options.length).toBeGreaterThan(100);
});

// Amount, entry price and mark price. The underlying price is 20000.
test.each([
  ['BTC-27MAR26', 20000, 16000, 20000, { pnl: 0.25, pnlUsd: 5000, roi: (0.25 / 0.02005) * 100 }, 1],
  ['BTC-27MAR26', 0, 16000, 20000, { pnl: 0, pnlUsd: 0, roi: 0 }, 0],
  ['BTC_USDC-27MAR26', -2, 16000, 20000, { pnl: -8000, pnlUsd: -8000, roi: 25 }, -2],
  ['BTC-27MAR26-20000-C', -2, 0.1, 0.05, { pnl: 0.1, pnlUsd: 2000, roi: -50 }, undefined],
  ['BTC_USDC-27MAR26-20000-C', -2, 2000, 1000, { pnl: 2000, pnlUsd: 2000, roi: -50 }, undefined],
])('%s, %d from %d to %d', (name, amount, averagePrice, markPrice, figures, delta) => {
  const calculations = calculate(Currency.BTC, marketData(name, { markPrice }), amount, averagePrice);
  // In the first row, 20000 / 16000 - 20000 / 20000 is 0.25 coins, or 5000 dollars at 20000. In
  // the third, -2 * (20000 - 16000) is already in dollars.
  for (const [key, value] of Object.entries(figures)) {
    // Comparing the key as well shows which figure failed.
    expect([key, calculations[key as keyof typeof figures]]).toEqual([key, expect.closeTo(value, 9)]);
  }
  if (delta !== undefined) expect(calculations.greeks.delta).toBe(delta);
  const { im, imUsd } = calculations.smMargins;
  expect(imUsd).toBeCloseTo(name.includes('USDC') ? im : im * 20000, 9);
  expect(calculations.pmMarginsForMoves).toHaveLength(11);
});

test('gamma is in dollars if currencies are combined', () => {
  const option = marketData('BTC-27MAR26-20000-C');
  const gammaFor = (currency: Currency) => calculate(currency, option, 3, 1).greeks.gamma;
  // The factor is half the square of 200, which is 1% of the underlying price of 20000.
  expect(gammaFor(Currency.ALL)).toBeCloseTo(gammaFor(Currency.BTC) * 0.5 * 200 ** 2, 9);
});

test('on the last day, theta only covers the time that is left', () => {
  const thetaWith = (years: number) => calculateOptionGreeks(OptionType.PUT, 100, 100, years, 0, 0.5).theta;
  const formula = (years: number) =>
    optionPrice({ forward: 100, strike: 100, years, volatility: 0.5, isCall: false }).greeks.theta;
  expect(thetaWith(0.1)).toBeCloseTo(formula(0.1) ?? 0, 9);
  // This is half a day in years of 365 days, so half of a full day's theta remains.
  expect(thetaWith(0.001369863)).toBeCloseTo((formula(0.001369863) ?? 0) / 2, 9);
});
