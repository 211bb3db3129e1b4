/*
 * Checks the pricing model alone, then the conversion of an order price between coin, dollars and
 * volatility. The model tests are pure calculations. The conversion tests share state: a fake
 * system time, the registered instruments and the reading of the exchange's clock, so a test that
 * changes one of them has to restore it.
 */
import { readExchangeClock } from '../../api-client/client/exchangeClock.ts';
import type { InstrumentRecord } from '../../api-client/types/instruments.ts';
import { InstrumentsMap } from '../instruments/InstrumentsMap.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { getBlackScholesImpliedVolatility, getBlackScholesPrice } from './blackScholes.ts';
import { getOrderPrices } from './getOrderPrices.ts';

/**
 * 365 days make exactly one year, and with spot equal to strike the drift is just the interest,
 * 0.05. At 20 % volatility d1 is 0.05 / 0.2 + 0.1 = 0.35. The index is half the underlying price,
 * so a linear option costs half: 10.4506 * 50 / 100 = 5.2253.
 */
const year = {
  optionType: 'call',
  underlyingPrice: 100,
  optionStrike: 100,
  optionExpDays: 365,
  interestRate: 0.05,
  isLinear: false,
  indexPrice: 50,
};

// A textbook example: 10.4506 for the call, 5.5735 for the put
test.each([
  ['call', false, 10.4506],
  ['put', false, 5.5735],
  ['call', true, 5.2253],
])('the model prices a %s, linear %p, and finds its volatility again', (optionType, isLinear, price) => {
  const option = { ...year, optionType, isLinear };
  expect(getBlackScholesPrice({ ...option, priceIV: 20 })).toBeCloseTo(price, 3);
  // The price is passed in percent, 20, but the volatility comes back as a fraction, 0.2.
  expect(getBlackScholesImpliedVolatility({ ...option, priceUSD: price })).toBeCloseTo(0.2, 4);
});

// A call can't cost more than the spot of 100, so for 1000 the lower bound climbs towards 5. For 0
// the upper bound falls, as this call is worth about 4.88 even without volatility. NaN fails the
// loop's comparison at once, which leaves the first guess.
test('the implied volatility of an impossible price is the nearest limit, and that of NaN is 0.5', () => {
  const volatilityAt = (priceUSD: number) => getBlackScholesImpliedVolatility({ ...year, priceUSD });
  expect(volatilityAt(1000)).toBeCloseTo(5, 4);
  expect(volatilityAt(0)).toBeCloseTo(0.0001, 4);
  expect(volatilityAt(Number.NaN)).toBe(0.5);
});

describe('prices of an option', () => {
  // Exactly 30 days before the expiry of the instruments below.
  const now = Date.UTC(2025, 0, 1, 8);
  // The tick size is 0.0001 for low prices and 0.0005 above 0.005, so the prices near 0.07 in the
  // tests use the larger one.
  const inverse: InstrumentRecord = {
    instrument_name: 'BTC-31JAN25-50000-C',
    kind: 'option',
    base_currency: 'BTC',
    quote_currency: 'BTC',
    counter_currency: 'USD',
    settlement_currency: 'BTC',
    settlement_period: 'month',
    price_index: 'btc_usd',
    expiration_timestamp: Date.UTC(2025, 0, 31, 8),
    strike: 50000,
    option_type: 'call',
    tick_size: 0.0001,
    tick_size_steps: [{ above_price: 0.005, tick_size: 0.0005 }],
    min_trade_amount: 0.1,
    is_active: true,
  };
  const linear = {
    ...inverse,
    instrument_name: 'BTC_USDC-31JAN25-50000-C',
    quote_currency: 'USDC',
    settlement_currency: 'USDC',
    tick_size: 5,
    tick_size_steps: [],
  };
  const cheap = { ...linear, instrument_name: 'XRP_USDC-31JAN25-2d5-C', strike: 2.5, tick_size: 0.0001 };
  // Index and underlying price differ on purpose: a conversion that used the wrong one would
  // change the results.
  const quoteOf = (record: InstrumentRecord) => ({
    instrumentObj: ZolvantTypes.extendInstrumentData(record),
    indexPrice: 50000,
    underlyingPrice: 50500,
    interestRate: 0,
  });

  beforeAll(() => {
    jest.useFakeTimers({ now });
    const records = [inverse, linear, cheap];
    InstrumentsMap.setInstruments(Object.fromEntries(records.map((record) => [record.instrument_name, record])));
  });
  afterAll(() => jest.useRealTimers());

  test('a price converts to the same values from each unit', () => {
    const quote = quoteOf(inverse);
    const byVolatility = getOrderPrices({ ...quote, price: 60, advanced: 'implv' });
    expect(byVolatility).toEqual({ priceCrypto: 0.0735, priceUsd: 3675, priceImplv: 60 });
    // 3680 / 50000 is 0.0736, which is rounded to the tick 0.0735. The dollar price stays as
    // entered and isn't recalculated to 3675.
    expect(getOrderPrices({ ...quote, price: 3680, advanced: 'usd' })).toMatchObject({
      priceCrypto: 0.0735,
      priceUsd: 3680,
    });
    const byCoin = getOrderPrices({ ...quote, price: 0.0735 });
    expect(byCoin).toMatchObject({ priceCrypto: 0.0735, priceUsd: 3675 });
    // Only close to 60, because the coin price was rounded to a tick before the volatility is
    // derived from it.
    expect(byCoin?.priceImplv).toBeCloseTo(60, 0);
  });

  test('the time to expiry depends on the clock of the exchange, not on that of the phone', async () => {
    const priceNow = () => getOrderPrices({ ...quoteOf(inverse), price: 60, advanced: 'implv' })?.priceCrypto;
    const getTime = async () => now;
    const price = priceNow();
    // The phone is now ten days ahead. Without the new reading of the exchange's clock, 20 days
    // would remain instead of 30 and the price would drop.
    jest.setSystemTime(now + 10 * 86_400_000);
    await readExchangeClock({ getTime });
    expect(priceNow()).toBe(price);
    // The reading outlives this test, so it is repeated after the system time is reset. Otherwise
    // the following tests would be ten days off.
    jest.setSystemTime(now);
    await readExchangeClock({ getTime });
  });

  // For the cheap coin one cent amounts to several points of volatility, so getting exactly 60
  // back needs the finer step of 0.0001. The other option's tick of 5 is capped at one cent here.
  test.each([
    { priced: linear, at: {} },
    // A price of a few cents
    { priced: cheap, at: { indexPrice: 2, underlyingPrice: 2.01 } },
  ])('the price of a linear option is based on the index and has the precision of its tick size', ({ priced, at }) => {
    const quote = { ...quoteOf(priced), ...at };
    const price = getOrderPrices({ ...quote, price: 60, advanced: 'implv' })?.priceCrypto ?? 0;
    expect(getOrderPrices({ ...quote, price })).toMatchObject({ priceCrypto: price, priceImplv: 60 });
  });

  test('nothing is converted before the ticker or the instrument is known', () => {
    expect(getOrderPrices({ ...quoteOf(inverse), price: 0.1, underlyingPrice: undefined })).toBeNull();
    expect(getOrderPrices({ ...quoteOf(inverse), price: 0.1, instrumentObj: null })).toBeNull();
  });
});
