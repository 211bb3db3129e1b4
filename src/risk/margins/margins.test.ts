/*
 * Tests margins from the parts up: standard margins of single positions, the scenario profits and
 * worst-cell search behind portfolio margin, then the totals of an account. The position and
 * scenario tests run the real formulas on records from the testing helpers. The account tests
 * bypass those formulas and feed hand-made margins and a scenario matrix to
 * `calculateMarginsForAccount`, so their totals can be added up by hand. The clock stands still
 * throughout, because option scenarios depend on the time left.
 */
import { optionPrice } from '../../../local-exchange/markets/optionPrice';
import { Currency, MarginType } from '../enums';
import { PERPETUAL_EXPIRY } from '../instruments/instrumentNames';
import { byName, marketData, position } from '../testing/records';
import { calculateMarginsForAccount, type PositionRow } from './accountMargins';
import { getIVMoves } from './marginParams';
import {
  calculateFutureRiskValues,
  calculateOptionRiskValues,
  calculateSimulatedVolatility,
  createEmptyTotalRow,
  getWorstPMColumn,
} from './scenarios';
import { calculatePositionSmMargin } from './standardMargins';

/**
 * Months count from 0, so this is 8 May, 30 days before the 7JUN24 expiry.
 * `calculateOptionRiskValues` takes no time argument, and the 30 / 365 years in its test only fit
 * this moment.
 */
const now = Date.UTC(2024, 4, 8, 8);

beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());

// The index and the underlying price are 20000
test.each([
  ['BTC-PERPETUAL', 20000, 20000, 0.02005, 0.01005],
  ['BTC-7JUN24', -200000, 20000, 0.205, 0.105],
  ['BTC_USDT-PERPETUAL', -1, 30000, 0.02005 * 30000, 0.01005 * 30000],
  ['BTC_USDC-7JUN24', 10, 30000, 0.205 * 30000, 0.105 * 30000],
  ['BTC-7JUN24-20000-C', 2, 0.05, 0, 0],
  ['BTC-7JUN24-20000-C', -2, 0.05, 0.4, 0.25],
  ['BTC-7JUN24-22000-C', -2, 0.05, 0.3, 0.25],
  ['BTC-7JUN24-19400-P', -1, 0.05, 0.17, 0.125],
  ['BTC-7JUN24-80000-P', -1, 3, 3.225, 3.225],
  // The same options in dollars
  ['BTC_USDC-7JUN24-20000-C', -2, 1000, 8000, 5000],
  ['BTC_USDC-7JUN24-80000-P', -1, 60000, 64500, 64500],
])('%s, %d at %d, has an initial margin of %d and a maintenance margin of %d', (name, amount, markPrice, im, mm) => {
  // For -200000 dollars of the inverse future, the size is 10 coins and the increment 0.00005 *
  // 10, so the initial margin is (0.02 + 0.0005) * 10 = 0.205. The 22000 call is 10 % out of the
  // money, where 0.15 - 0.1 falls below the floor of 0.1: (0.05 + 0.1) * 2 = 0.3. The put marked
  // at 3 has a maintenance margin of 3 + 0.075 * 3 = 3.225, which lifts the initial margin from
  // 3.15.
  const margins = calculatePositionSmMargin(position(name, amount, 1), 20000, marketData(name, { markPrice }));
  expect(margins).toEqual({ im: expect.closeTo(im, 9), mm: expect.closeTo(mm, 9), contingency: 0 });
});

test('the margins of an unknown coin are NaN', () => {
  const name = 'PAXG_USDC-PERPETUAL';
  // A missing parameter entry must not pass for a margin of 0, so NaN has to survive every
  // multiplication.
  const margins = calculatePositionSmMargin(position(name, 1, 1), 3000, marketData(name));
  expect(margins).toMatchObject({ im: Number.NaN, mm: Number.NaN });
});

test.each([
  [-0.3, 30, 0.7],
  [0.45, 30, 1.45],
  [0.45, 7.5, 1 + 0.45 * 4 ** 0.3],
  [0.45, 60, 1 + 0.45 * 0.5 ** 0.13],
  [-0.9, 1, 0],
  [0.45, 0, 1],
])('a volatility move of %d with %d days left has the factor %d', (change, days, factor) => {
  // 30 days is the pivot where the change applies unscaled. With 1 day left, -0.9 grows to about
  // -2.5, and the factor stops at 0 instead of turning negative. With 0 days the volatility comes
  // back as it is, which avoids dividing by 0.
  expect(calculateSimulatedVolatility(change, days, 0.6)).toBeCloseTo(0.6 * factor, 12);
});

test('the risk values of an inverse future are its profits in coins', () => {
  // The position is worth 1 coin, so the profit is move / (1 + move): -0.2 / 0.8 = -0.25, but 0.25
  // / 1.25 = 0.2. Each result is read from another volatility column, as all three must agree.
  const [fallen, same, risen] = calculateFutureRiskValues(20000, [-0.2, 0, 0.25], 20000);
  expect([fallen?.[0], same?.[1], risen?.[2]]).toEqual([expect.closeTo(-0.25, 12), 0, expect.closeTo(0.2, 12)]);
});

test.each([
  ['BTC-7JUN24-20000-C', 1],
  ['BTC_USDC-7JUN24-20000-C', 20000],
])('a short %s loses if price or volatility rise', (name, coinPrice) => {
  const terms = { forward: 20000, strike: 20000, years: 30 / 365, volatility: 0.6, isCall: true };
  // The price is in dollars. Dividing by the forward gives coins, and `coinPrice` turns these into
  // the unit that the instrument is quoted in.
  const markPrice = (optionPrice(terms).price / 20000) * coinPrice;
  const moves = [0, 1];
  const record = marketData(name, { markPrice });
  const [unmoved = [], doubled = []] = calculateOptionRiskValues(position(name, -2, 1), moves, record);
  // Without a move, the profit is 0 only if both pricing functions agree and the record has the
  // same volatility as `terms`. The fallback of 1 makes a missing cell fail.
  expect((unmoved[1] ?? 1) / coinPrice).toBeCloseTo(0, 6);
  expect(unmoved[0]).toBeGreaterThan(0);
  expect(unmoved[2]).toBeLessThan(0);
  // At 40000 the call is worth half a coin, or 20000 dollars
  const loss = coinPrice === 1 ? 0.5 - markPrice : 20000 - markPrice;
  // The column with lower volatility is used because hardly any time value is left there at twice
  // the strike.
  expect((doubled[0] ?? 0) / (-2 * loss)).toBeCloseTo(1, 3);
  expect(calculateOptionRiskValues(position(name, 1, 1), [], record)).toEqual([]);
});

test('the worst scenario is the first one with the lowest value', () => {
  // -4 occurs twice. Rows are searched before columns, so the cell in row 1 wins although the
  // other one is in an earlier column.
  expect(
    getWorstPMColumn([
      [1, 2, 3],
      [0, -4, 2],
      [-4, 9, 0],
    ]),
  ).toEqual({
    worstColumn: { moveIndex: 1, volChangeIndex: 1 },
    min: -4,
    max: 9,
  });
  // Without rows, the search finds nothing and both indexes are raised from -1 to 0.
  expect(getWorstPMColumn(createEmptyTotalRow(0))).toEqual({
    worstColumn: { moveIndex: 0, volChangeIndex: 0 },
    min: Number.MAX_SAFE_INTEGER,
    max: Number.MIN_SAFE_INTEGER,
  });
  expect(getIVMoves(Currency.ALL)).toBe(getIVMoves(Currency.BTC));
});

describe('an account', () => {
  const row = (name: string, amount: number, mm: number, worst: number): PositionRow & { worst: number } => ({
    ...position(name, amount, 1),
    pnl: 1,
    pnlUsd: 100,
    greeks: { delta: 2 },
    identifier: { uuid: name },
    margins: { im: 2 * mm, imUsd: 200 * mm, mm, mmUsd: 100 * mm },
    worst,
  });
  const rows = [row('SOL-7JUN24-20000-C', -2, 3, -5), row('BTC-28JUN24', 1, 1, 2), row('BTC-PERPETUAL', 1, 1, -1)];
  const tickers = byName([marketData('SOL-7JUN24-20000-C', { markPrice: 0.5 })]);
  const calculations = {
    worstColumn: { moveIndex: 1, volChangeIndex: 2 },
    positionsCalculations: Object.fromEntries(
      rows.map(({ uuid, worst }) => {
        const pmMarginsForMoves = createEmptyTotalRow(2);
        // The 9s are decoys: a total read from a cell other than the one in `worstColumn` would
        // not match.
        pmMarginsForMoves[1] = [9, 9, worst];
        return [uuid, { pmMarginsForMoves, contingency: 0.5 }];
      }),
    ),
  };
  const margins = (type: MarginType, balance: number, of: PositionRow[] = rows) =>
    calculateMarginsForAccount(of, balance, type, tickers, calculations);

  test('adds up the margins of its positions under standard margin', () => {
    // The projected sums leave out the 7JUN24 row: 5 - 3 = 2. The ratios divide by the margin
    // balance, 5 / 20 and 10 / 20.
    expect(margins(MarginType.SM, 19)).toEqual({
      mm: 5,
      mmUsd: 500,
      mmProjected: 2,
      mmProjectedUsd: 200,
      im: 10,
      imUsd: 1000,
      imProjected: 4,
      imProjectedUsd: 400,
      marginBalance: 20,
      availableBalance: 10,
      mmPercent: 0.25,
      imPercent: 0.5,
      pnl: 3,
      pnlUsd: 300,
      deltaTotal: 6,
      deltaTotalProjected: 4,
      netDeltaTotal: 0,
      netDeltaTotalProjected: 0,
    });
    expect(margins(MarginType.SM, 0)).toMatchObject({ mmPercent: 5, imPercent: 10 });
    // A negative balance has no meaningful ratio, so it counts as infinite use. The available
    // balance stops at 0 here, while portfolio margin lets it go negative.
    expect(margins(MarginType.SM, -9)).toMatchObject({ mmPercent: Number.POSITIVE_INFINITY, availableBalance: 0 });
  });

  test('has one worst scenario for all positions under portfolio margin', () => {
    // A loss of 4 and contingencies of 1.5; the factor for the initial margin is that of SOL
    expect(margins(MarginType.PM, 11)).toMatchObject({
      mm: 5.5,
      mmProjected: 2,
      im: 8.25,
      imProjected: 3,
      availableBalance: 2.75,
      marginBalance: 11,
      mmPercent: 0.5,
      imPercent: 0.75,
    });
    expect(margins(MarginType.PM, 0)).toMatchObject({ mmPercent: 5.5, availableBalance: -8.25 });
  });

  test('with only perpetuals has projected margins equal to the current ones', () => {
    // Only the timestamp changes, not the names, so no row drops out of the projection.
    const perpetuals = rows.map((one) => ({ ...one, expiryTimestamp: PERPETUAL_EXPIRY }));
    for (const type of [MarginType.SM, MarginType.PM]) {
      const { mm, mmProjected } = margins(type, 19, perpetuals);
      expect(mmProjected).toBe(mm);
    }
  });
});
