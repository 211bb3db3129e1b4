/*
 * Tests the profit lines against results reached another way: the marks of a simulated exchange, a
 * separately built option value and sums worked out by hand. The option tests open their own
 * markets, turn tickers into market data and enter positions at mark prices, so the expected
 * profit follows from price changes alone. The futures tests need no exchange and use fixed
 * records with a premium of 10%. Time is frozen for the whole run, because both the valuation and
 * the exchange's clock depend on the current time.
 */
import { Clock } from '../../../local-exchange/Clock';
import { Markets } from '../../../local-exchange/markets/Markets';
import { optionPrice } from '../../../local-exchange/markets/optionPrice';
import { INTEREST } from '../../../local-exchange/markets/Prices';
import { CurrencyType, ImpliedVolatilityType } from '../enums';
import { getOptionInstrumentStrike } from '../instruments/instrumentNames';
import { marketDataOf } from '../instruments/marketDataOf';
import { byName, marketData, position } from '../testing/records';
import { calculatePositionsPnl } from './calculatePositionsPnl';

const { CRYPTO, FIAT } = CurrencyType;
const { STICKY_STRIKE } = ImpliedVolatilityType;

const now = Date.UTC(2026, 0, 5, 12);

beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());

/**
 * Gives each caller its own clock and prices. The expiry test moves both, which would shift the
 * marks in later tests if they were shared.
 */
function openMarkets() {
  const clock = new Clock();
  const markets = new Markets(clock);
  const tickerOf = (name: string) => marketDataOf(markets.tickers.of(name));
  return { clock, markets, tickerOf };
}

test.each([
  ['BTC-CS', 'btc_usd'],
  ['BTC-CBUT', 'btc_usd'],
  ['BTC_USDC-RR', 'btc_usdc'],
  ['XRP_USDC-PS', 'xrp_usdc'],
  ['XRP_USDC-CBUT', 'xrp_usdc'],
])(
  'the expiry line of a %s combo matches what the exchange pays, below, between and above the strikes',
  (start, index) => {
    // Profit and cost are both taken while the clock still stands at `now`. Only then does the
    // clock move to the expiry, where the same combo is marked at what it pays out.
    const { clock, markets, tickerOf } = openMarkets();
    // The hyphen after the prefix keeps a longer strategy code that starts with the same letters
    // from matching.
    const [name = '', combo] = [...markets.instruments.combos].find(([id]) => id.startsWith(`${start}-`)) ?? [];
    const legs = combo?.legs ?? [];
    // Legs can share a strike, so duplicates are dropped. The comparison is numeric because the
    // default sort compares text and would put 100000 before 90000.
    const strikes = [...new Set(legs.map((leg) => getOptionInstrumentStrike(leg.instrument_name)))].sort(
      (a, b) => a - b,
    );
    const [lowest = 0, highest = 0] = [strikes[0], strikes.at(-1)];
    // One price below the strikes, two between them and one above. Strikes of 100 and 200 give 90,
    // 125, 175 and 240.
    const prices = [lowest * 0.9, (lowest * 3 + highest) / 4, (lowest + highest * 3) / 4, highest * 1.2];

    const tickers = byName(legs.map((leg) => tickerOf(leg.instrument_name)));
    const positions = legs.map(({ instrument_name, amount }) =>
      position(instrument_name, amount, tickers[instrument_name]?.markPrice ?? 0),
    );
    // Must be read before the clock and the index change, as it is the entry cost that the payout
    // is compared with.
    const cost = markets.prices.mark(name);
    const { expireLine } = calculatePositionsPnl(prices, positions, tickers, CRYPTO, STICKY_STRIKE, now, false, 1);

    // With the time frozen at `now`, this offset puts the exchange's clock exactly on the combo's
    // expiry.
    clock.offset = markets.instruments.find(name).expiration_timestamp - now;
    // The index has to be set before the mark is read, one price after the other, since the
    // markets hold a single current index price.
    const paid = prices.map((price) => {
      markets.prices.set(index, price);
      return markets.prices.mark(name) - cost;
    });
    // Mark prices are rounded
    const digits = index === 'btc_usd' ? 4 : index === 'btc_usdc' ? -1 : 2;
    // `closeTo` allows half a unit of the given digit: 0.00005 for 4 digits, 0.005 for 2, and 5
    // for -1.
    expect(expireLine).toEqual(paid.map((profit) => expect.closeTo(profit, digits)));
    // The four prices must include both a gain and a loss. A line that is flat at 0 would fail
    // here even if both sides agreed on it.
    expect(new Set(paid.map((profit) => Math.sign(profit)))).toEqual(new Set([1, -1]));
  },
);

test('an option entered at its mark price has no profit now', () => {
  const { markets, tickerOf } = openMarkets();
  const options = markets.instruments.all().filter(({ kind }) => kind === 'option');
  for (const { instrument_name, base_currency, quote_currency } of options) {
    const ticker = tickerOf(instrument_name);
    // A missing point becomes NaN, which fails the comparisons below instead of passing as a
    // profit of 0.
    const lineOf = (type: CurrencyType) =>
      calculatePositionsPnl(
        [ticker.indexPrice],
        [position(instrument_name, 1, ticker.markPrice)],
        byName([ticker]),
        type,
        STICKY_STRIKE,
        now,
        false,
        1,
      ).todayLine[0] ?? Number.NaN;
    // Brings the CRYPTO profit to coins. Inverse options, whose base and quote currency are the
    // same, already have it in coins; linear options keep it in the quote currency for either
    // type, so it is divided by the forward price.
    const coin = base_currency === quote_currency ? 1 : ticker.underlyingPrice;
    // The exchange rounds prices and volatilities
    expect(Math.abs(lineOf(CRYPTO)) / coin).toBeLessThan(1e-4);
    expect(Math.abs(lineOf(FIAT)) / ticker.underlyingPrice).toBeLessThan(1e-4);
  }
  // Without this, an empty list would let the test pass with no option checked.
  expect(options.length).toBeGreaterThan(100);
});

// Evaluating at the first expiry leaves the short call with only its payoff, while the long call
// still has time value. This shows that each leg uses its own remaining time.
test('at the first expiry, a calendar spread is worth the later option minus the payoff of the earlier one', () => {
  const { tickerOf } = openMarkets();
  const [near, far] = ['BTC-30JAN26-100000-C', 'BTC-27MAR26-100000-C'];
  const tickers = byName([near, far].map(tickerOf));
  const [soon, later] = [tickers[near], tickers[far]];
  if (!soon || !later) throw new Error('not listed');
  const firstExpiry = Date.UTC(2026, 0, 30, 8);
  // From 30 January to 27 March is 56 days.
  const years = 56 / 365;
  const prices = [80000, 99000, 130000];
  const { todayLine } = calculatePositionsPnl(
    prices,
    [position(near, -1, soon.markPrice), position(far, 1, later.markPrice)],
    tickers,
    CRYPTO,
    STICKY_STRIKE,
    firstExpiry,
    false,
    1,
  );
  const expected = prices.map((price) => {
    const forward = price * Math.exp(INTEREST * years);
    // Volatility is in percent in the market data, but a fraction here.
    const value = optionPrice({
      forward,
      strike: 100000,
      years,
      volatility: later.volatility / 100,
      isCall: true,
    }).price;
    // In coins: the long call's value at the forward less its cost, and the short call's payoff at
    // the index subtracted from what it brought in. At 130000 that payoff is 30000 / 130000, about
    // 0.23 coins.
    return value / forward - Math.max(0, price - 100000) / price - later.markPrice + soon.markPrice;
  });
  expect(todayLine).toEqual(expected.map((profit) => expect.closeTo(profit, 5)));
});

/**
 * The mark is 10% above the index. With the index at 100000, a future that keeps this premium is
 * valued at 110000 and one that has lost it at 100000. For 1000 dollars entered at 50000, that is
 * a profit of 1200 or 1000 dollars.
 */
const future = { indexPrice: 50000, markPrice: 55000 };

// From an entry at 50000, with the index at 100000
test.each([
  ['BTC-27MAR26', CRYPTO, 1000, { expire: 1000 / 50000 - 1000 / 100000, today: 1000 / 50000 - 1000 / 110000 }],
  ['BTC-27MAR26', FIAT, 1000, { expire: 1000, today: 1200 }],
  ['BTC-PERPETUAL', FIAT, -1000, { expire: -1200, today: -1200 }],
  ['BTC_USDC-PERPETUAL', FIAT, 2, { expire: 120000, today: 120000 }],
  ['BTC_USDC-PERPETUAL', CRYPTO, 2, { expire: 120000 / 110000, today: 120000 / 110000 }],
  ['BTC_USDC-27MAR26', FIAT, 2, { expire: 100000, today: 120000 }],
])('%s in %s: futures keep their premium until expiry, perpetuals forever', (name, type, amount, expected) => {
  const tickers = byName([marketData(name, future)]);
  const lines = (evaluationTime: number) =>
    calculatePositionsPnl(
      [100000],
      [position(name, amount, 50000)],
      tickers,
      type,
      STICKY_STRIKE,
      evaluationTime,
      false,
      1,
    );
  const { expireLine, todayLine } = lines(now);
  expect(expireLine[0]).toBeCloseTo(expected.expire, 9);
  expect(todayLine[0]).toBeCloseTo(expected.today, 6);
  // At the dated contracts' expiry the premium is gone, so their today line meets the expiry line.
  // Perpetuals expect the same number in both places, so the check holds for them too.
  expect(lines(Date.UTC(2026, 2, 27, 8)).todayLine[0]).toBeCloseTo(expected.expire, 6);
});

test('relative to the mark price, futures start at 0, and positions without size or market data are ignored', () => {
  const names = ['BTC-PERPETUAL', 'BTC-27MAR26', 'BTC_USDC-PERPETUAL', 'BTC_USDC-27MAR26'];
  const lines = (positions: ReturnType<typeof position>[]) =>
    calculatePositionsPnl(
      [50000, 0],
      positions,
      byName(names.map((name) => marketData(name, future))),
      CRYPTO,
      STICKY_STRIKE,
      now,
      true,
      1,
    );
  // The entry price of 1 must be ignored. At the current index of 50000 the future is worth its
  // mark of 55000, which is also the entry here, so nothing is gained.
  for (const name of names) expect(lines([position(name, 5, 1)]).todayLine[0]).toBeCloseTo(0, 9);
  // The loss in coins would be infinite at a price of 0
  expect(lines([position('BTC-PERPETUAL', 5, 1)]).todayLine[1]).toBe(Number.MIN_SAFE_INTEGER);
  const nothing = { todayLine: [0, 0], expireLine: [0, 0] };
  // One position has no market data and the other no size. The result still has a 0 for each price
  // of the domain, not empty lines.
  expect(lines([position('ETH-PERPETUAL', 5, 1), position('BTC-PERPETUAL', 0, 1)])).toEqual(nothing);
  // A hypothetical amount of 0 counts as not set
  expect(lines([position('BTC-PERPETUAL', 5, 1, { updatedAmount: 0 })])).toEqual(
    lines([position('BTC-PERPETUAL', 5, 1)]),
  );
});
