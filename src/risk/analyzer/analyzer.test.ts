/*
 * Checks the path from positions, tickers and equities to the points and lines of the profit
 * chart, using numbers that can be worked out by hand. `state` builds the selectors' input from
 * shared fixtures, and each test overrides the settings or positions it is about. Two scales meet
 * here: the page of a coin uses prices, while other pages use multiples of the index price in
 * their domains and relative moves on the axis, so 1.2 in a domain is 0.2 on the axis.
 */
import { ChartType, Currency, ImpliedVolatilityType } from '../enums';
import { bisection } from '../profit/bisection';
import { byName, marketData, position } from '../testing/records';
import type { AnalyzerSettings, AnalyzerState } from './AnalyzerState';
import { getDomainForCurrency } from './priceDomain';
import { selectDomains, selectGraphData, selectGraphEquityOffset } from './selectors';
import { getLineRangeMinMax, getViewPortFromPnl } from './viewport';

const { ALL, BTC, USD, USDC } = Currency;
const now = Date.UTC(2024, 5, 1);

// Sets the clock to the moment used as `timestamp`, so code that reads the current time agrees
// with the settings.
beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());

const indices = { BTC: 20000, ETH: 2000, SOL: 100 };
const names = ['BTC-PERPETUAL', 'ETH-27DEC24', 'SOL_USDC-PERPETUAL', 'BTC_USDC-27DEC24-20000-C'];
const tickers = byName(
  names.map((name) => {
    // The first three letters are the coin for inverse and linear names alike:
    // `BTC_USDC-27DEC24-20000-C` gets the BTC index of 20000.
    const indexPrice = indices[name.slice(0, 3) as keyof typeof indices];
    const markPrice = name.endsWith('-C') ? 2000 : indexPrice;
    return marketData(name, { indexPrice, markPrice, underlyingPrice: indexPrice });
  }),
);
/**
 * Inverse contracts are sized in dollars and linear ones in coins: 20000 at 20000 is one BTC,
 * -4000 at 2000 is two ETH short, and 10 is ten SOL.
 */
const positions = [
  position('BTC-PERPETUAL', 20000, 20000),
  position('ETH-27DEC24', -4000, 2000),
  position('SOL_USDC-PERPETUAL', 10, 100),
  position('BTC_USDC-27DEC24-20000-C', 1, 2000),
];

const state = (settings: Partial<AnalyzerSettings>, rest: Partial<AnalyzerState> = {}): AnalyzerState => ({
  settings: {
    pageOperationCurrency: ALL,
    isScrolling: false,
    chartType: ChartType.Pnl,
    ignoreEquity: false,
    graphCalculationCurrency: USD,
    impliedVolatilityCalculationType: ImpliedVolatilityType.STICKY_STRIKE,
    timestamp: now,
    isOffsetActive: false,
    ...settings,
  },
  positions,
  indices,
  tickers,
  equities: { BTC: { updatedEquity: 2 }, SOL: { updatedEquity: 0 }, USDC: { updatedEquity: 500 } },
  ...rest,
});

const windowOf = (start: number, end: number) => ({ x: { start, end }, y: { start: 0, end: 1 } });

test.each([
  [false, 10000, 5, 30000],
  [true, 10000, 200, 30000],
])(
  'the domain of a coin without options is 50 % to 150 % of its price; scrolling: %p',
  (isScrolling, first, step, end) => {
    const domains = selectDomains(state({ pageOperationCurrency: BTC, isScrolling }, { positions: [] }));
    expect(domains.BTC.slice(0, 2)).toEqual([first, first + step]);
    // The end itself is left out: steps of 5 end at 29995 and steps of 200 at 29800.
    expect(domains.BTC.at(-1)).toBe(end - step);
    // On the page of a coin, BTC and ETH share the same prices, and the domain of all currencies
    // is empty.
    expect([domains.ETH, domains.ALL]).toEqual([domains.BTC, []]);
  },
);

test('a step that fits exactly is replaced by the next one, and prices start at 0.1', () => {
  // Steps of 5 would divide 25000 into exactly 5000 parts, and 10 is expected instead. The second
  // point is 10 and not 10.1, so just the first one is shifted away from 0.
  expect(getDomainForCurrency({ min: 0, max: 25000 }, false).slice(0, 2)).toEqual([0.1, 10]);
  expect(getDomainForCurrency({ min: 0, max: 0 }, false)).toEqual([]);
});

test('strikes extend the domain, and a window moves it without creating millions of points', () => {
  const options = [position('BTC-27DEC24-10000-P', 1, 1), position('BTC-27DEC24-40000-C', 1, 1)];
  const wide = selectDomains(state({ pageOperationCurrency: BTC }, { positions: options })).BTC;
  // Half of the lower strike is 5000. One and a half times the upper strike is 60000, and the last
  // point lies one step of 20 below it.
  expect([wide[0], wide.at(-1)]).toEqual([5000, 59980]);
  const moved = selectDomains(state({ pageOperationCurrency: BTC, graphVisibilityDomain: windowOf(60000, 90000) }));
  // USDC keeps its 100 multiples from 0.5 up to 1.5, because a coin's window is in prices. Read as
  // multiples, 60000 to 90001 in steps of 0.01 would be about three million points.
  expect([moved.BTC[0], moved.BTC.at(-1), moved.USDC.length]).toEqual([60000, 89990, 100]);
});

test('the domain of all currencies consists of relative moves, and prices stay positive', () => {
  const domains = selectDomains(state({}));
  // The multiples run from 0.5 to 1.49, so BTC starts at 0.5 * 20000, and the point at index 50 is
  // the multiple 1, the present ETH price.
  expect([domains.ALL.length, domains.BTC[0], domains.ETH[50]]).toEqual([100, 10000, 2000]);
  const moved = selectDomains(state({ graphVisibilityDomain: windowOf(-0.5, 0.2) })).ALL;
  // The window starts at a move of -0.5, but its start is taken as a multiple and raised to 0.01.
  // Its end of 0.2 becomes 1.2, which is left out.
  expect([moved[0], moved.at(-1)]).toEqual([0.01, expect.closeTo(1.19, 9)]);
});

/**
 * The tolerance absorbs rounding in axis values. A point that isn't on the axis gives undefined,
 * which `toBeCloseTo` rejects.
 */
const valueAt = (values: readonly number[], axis: readonly number[], point: number) =>
  values[axis.findIndex((x) => Math.abs(x - point) < 1e-6)];

test('each position is valued once, at its own index price', () => {
  const { chartLines, xAxisValues, isExternalViewPort } = selectGraphData(state({}));
  expect([xAxisValues[0], xAxisValues.at(-1)]).toEqual([-0.5, expect.closeTo(0.49, 9)]);
  expect(isExternalViewPort).toBe(true);
  // A fifth higher: one BTC and ten SOL gain, two ETH are short, and the call pays 4000 for 2000
  const { values } = chartLines.expireLine;
  expect(valueAt(values, xAxisValues, 0.2)).toBeCloseTo(4000 - 800 + 200 + 2000, 6);
  // A fifth lower, the call expires worthless and costs its full price of 2000, while the short
  // ETH position gains 800.
  expect(valueAt(values, xAxisValues, -0.2)).toBeCloseTo(-4000 + 800 - 200 - 2000, 6);
});

// The linear call belongs to the USDC page, although its coin is BTC: the BTC page shows the 4000
// of the perpetual alone.
test.each([
  [BTC, 24000, 4000],
  [USDC, 0.2, 200 + 2000],
])('the page of %s includes positions that settle in it', (pageOperationCurrency, point, profit) => {
  const { chartLines, xAxisValues } = selectGraphData(state({ pageOperationCurrency }));
  expect(valueAt(chartLines.expireLine.values, xAxisValues, point)).toBeCloseTo(profit, 6);
});

// At 1.2 times the index, two BTC are worth 48000, a change of 8000, while 500 USDC stay 500 and
// change by 0. Counted in BTC, the equity is 2 at any price.
test.each([
  [ALL, USD, ChartType.Equity, 1.2, 2 * 24000 + 500],
  [ALL, USD, ChartType.ChangePnl, 1.2, 2 * 4000],
  [ALL, USD, ChartType.Pnl, 1.2, 0],
  [BTC, USD, ChartType.Equity, 24000, 48000],
  [BTC, USD, ChartType.ChangePnl, 24000, 8000],
  [BTC, BTC, ChartType.Equity, 24000, 2],
  [BTC, BTC, ChartType.ChangePnl, 24000, 0],
  [USDC, USD, ChartType.Equity, 1.2, 500],
  [USDC, USD, ChartType.ChangePnl, 1.2, 0],
])(
  'on the page of %s in %s, %s adds at %d: %d',
  (pageOperationCurrency, graphCalculationCurrency, chartType, point, added) => {
    const settings = { pageOperationCurrency, graphCalculationCurrency, chartType };
    const domain = selectDomains(state(settings))[pageOperationCurrency];
    expect(valueAt(selectGraphEquityOffset(state(settings)), domain, point)).toBeCloseTo(added, 6);
    const profitOf = (more: Partial<AnalyzerSettings>) =>
      valueAt(selectGraphData(state({ ...settings, ...more })).chartLines.todayLine.values, domain, point) ?? 0;
    // The same offset has to reach the line itself: taking away the profit without equity leaves
    // what the equity added.
    expect(profitOf({}) - profitOf({ ignoreEquity: true })).toBeCloseTo(added, 6);
  },
);

// The break-even points lie between points of the domain, such as 0.115 between 0.11 and 0.12.
// With 500 USDC of equity, ten SOL bought at 111.5 reach zero 50 dollars lower, at 61.5, which is
// a move of -0.385.
test.each([
  ['SOL_USDC-PERPETUAL', 10, 111.5, USDC, ChartType.Pnl, [0.115]],
  ['SOL_USDC-PERPETUAL', 10, 111.5, ALL, ChartType.Pnl, [0.115]],
  ['SOL_USDC-PERPETUAL', 10, 111.5, USDC, ChartType.Equity, [-0.385]],
  ['BTC-PERPETUAL', 1000, 21003, BTC, ChartType.Pnl, [21003]],
  // An end of the domain with a profit of 0 counts as well
  ['SOL_USDC-PERPETUAL', 10, 50, ALL, ChartType.Pnl, [-0.5, -0.5]],
])(
  '%s, %d bought at %d, breaks even for %s with %s at %j',
  (name, amount, price, pageOperationCurrency, chartType, expected) => {
    const settings = { pageOperationCurrency, chartType };
    const { chartLines } = selectGraphData(state(settings, { positions: [position(name, amount, price)] }));
    expect(chartLines.breakevenPoints).toEqual(expected.map((point) => expect.closeTo(point, 4)));
  },
);

test('bisection ends within its tolerance, at once if the interval is smaller', () => {
  expect(Math.abs(bisection(0, 10, (x) => x - 3) - 3)).toBeLessThan(0.01);
  // The tolerance applies to the interval and not to the value: the function is -0.5 at 0, and 0
  // is still returned.
  expect(bisection(0, 0.001, (x) => 1000 * (x - 0.0005))).toBe(0);
});

test('a viewport leaves room around both lines', () => {
  const chartLines = {
    todayLine: { values: [-9, -5, -2] },
    expireLine: { values: [-99, -4, -3] },
    breakevenPoints: [],
  };
  const viewportOf = (currency: Currency) =>
    getViewPortFromPnl({ chartLines }, { min: 10, max: 10 }, [0, 1, 19], currency);
  // The window reaches 90 % to each side of 10, from 1 to 19, so the values at 0, -9 and -99,
  // don't count. The lowest of the others is -5 and the highest -2; room of 90 % of each gives
  // -9.5 and -0.2.
  expect(viewportOf(BTC)).toEqual({ x: { start: 1, end: 19 }, y: { start: -9.5, end: expect.closeTo(-0.2, 9) } });
  expect(viewportOf(ALL).x).toEqual({ start: -1, end: 1 });
  const none = { min: Number.MAX_SAFE_INTEGER, max: Number.MIN_SAFE_INTEGER };
  // No axis point lies between 2 and 3, so the range keeps its starting values, with a minimum
  // above its maximum.
  expect(getLineRangeMinMax(2, 3, [0, 1, 19], [1, 2, 3])).toEqual(none);
});
