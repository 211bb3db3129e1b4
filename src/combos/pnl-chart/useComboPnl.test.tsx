/*
 * Tests the profit curve from its price range and axis labels up to the hook that loads it. The
 * valuation is compared with option prices from the local exchange, computed independently of the
 * risk code. The hook is driven by tickers that the test answers or refuses by hand, which fixes
 * the order of arrival.
 */
import { act, renderHook } from '@testing-library/react';
import { Clock } from '../../../local-exchange/Clock';
import { Markets } from '../../../local-exchange/markets/Markets';
import { optionPrice } from '../../../local-exchange/markets/optionPrice';
import { INTEREST } from '../../../local-exchange/markets/Prices';
import type { TickerRecord } from '../../api-client/types/instruments';
import { reportUnlessClaimed } from '../../errors/failureReports';
import type { ComboLeg } from '../../model/combos/comboNames';
import { getPositionType } from '../../risk';
import { createTestApp } from '../../testing/createTestApp';
import { formatComboXAxisLabels } from './formatComboXAxisLabels';
import { getPnlForListRow } from './getPnlForListRow';
import { getPriceDomain } from './getPriceDomain';
import { useComboPnl } from './useComboPnl';

/**
 * The price range depends on the instrument and its type; the other fields are fillers.
 */
const position = (instrument: string) => ({
  instrument,
  positionType: getPositionType(instrument),
  amount: 1,
  averagePrice: 1,
  expiryTimestamp: 0,
  isReal: false,
  currency: '',
  uuid: '',
});

// The columns are index price, instruments, number of prices, first and last price. For the
// perpetual at 1000, the marks 900 and 1100 give a range from 810 to 1210. A step of 5 makes 80
// prices, and the last is 1205 as the end is excluded.
test.each([
  [60000, ['BTC-1JAN26-60000-C', 'BTC-1JAN26-70000-C'], 230, 54000, 76900],
  [150, ['SOL_USDC-1JAN26-140-C', 'SOL_USDC-1JAN26-160-C'], 50, 126, 175],
  [2.2, ['XRP_USDC-1JAN26-2d1-C', 'XRP_USDC-1JAN26-2d3-C'], 64, 1.89, 2.52],
  [0.2, ['TRX_USDC-1JAN26-0d2-C'], 4, 0.18, 0.21],
  [1000, ['ETH-PERPETUAL'], 80, 810, 1205],
])('at an index of %d, the prices around %j', (indexPrice, names, count, first, last) => {
  const domain = getPriceDomain(indexPrice, names.map(position));
  expect([domain.length, domain[0], domain.at(-1)]).toEqual([count, first, last]);
});

// Division by 1000 starts at 10000, so 9999 stays whole. It also explains 1235K: 1234567 becomes
// 1234.567, which is below 10000 and is rounded without decimals. 99999 becomes 99.999 and rounds
// up to 100K.
test.each([
  [-1, '0'],
  [0, '0'],
  [0.005, '0.0050'],
  [0.5, '0.50'],
  [5, '5.00'],
  [250, '250.0'],
  [1500, '1500'],
  [9999, '9999'],
  [10000, '10K'],
  [45000, '45K'],
  [62500, '62.5K'],
  [99999, '100K'],
  [1234567, '1235K'],
  [10000000, '10M'],
])('%d is written %s', (value, label) => expect(formatComboXAxisLabels(value)).toBe(label));

/**
 * Calls with the same strike: the first leg is sold, the others are bought.
 */
const calls = (expiries: string[]): ComboLeg[] =>
  expiries.map((expiry, index) => ({ instrument_name: `BTC-${expiry}-100000-C`, amount: index ? 1 : -1 }));

test('legs with different expiries are valued at the first one', async () => {
  // Both expiries must lie ahead of this fixed time.
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 5, 12) });
  const { tickers } = new Markets(new Clock());
  const legs = calls(['30JAN26', '27MAR26']);
  const client = { getTicker: async ({ instrument_name }: { instrument_name: string }) => tickers.of(instrument_name) };
  const { domain, pnl } = await getPnlForListRow(legs, client);
  // Read while the time is still fixed, as the expected profits build on these marks and this
  // volatility.
  const [near, far] = legs.map((leg) => tickers.of(leg.instrument_name));
  jest.useRealTimers();
  if (!near || !far) throw new Error('not listed');

  // From 30 January to 27 March there are 56 days, the life left in the far leg when the near one
  // expires.
  const years = 56 / 365;
  // Profits are in the coin. The bought far call is worth its option price divided by the forward,
  // less its mark price. The sold near call costs its payout divided by the index price, less its
  // mark price: at 125000 the payout is 25000, or 0.2 coins.
  const expected = domain.map((price) => {
    const forward = price * Math.exp(INTEREST * years);
    // The ticker gives volatility in percent, the price formula takes a fraction.
    const volatility = (far.mark_iv ?? 0) / 100;
    const { price: value } = optionPrice({ forward, strike: 100000, years, volatility, isCall: true });
    return value / forward - far.mark_price - (Math.max(0, price - 100000) / price - near.mark_price);
  });
  // The exchange rounds volatilities
  expect(pnl).toEqual(expected.map((profit) => expect.closeTo(profit, 4)));
  // Makes sure that the curve has a shape, as two flat lines would also be close to each other.
  expect(Math.max(...pnl) - Math.min(...pnl)).toBeGreaterThan(0.01);
});

test('a profit only shows for its own legs, whenever their tickers arrive; a refused ticker leaves none', async () => {
  const refusal = { code: 13020, message: 'not_found' };
  // Requests stay open until the test settles them, in the order they were made.
  const requests: { name: string; answer: () => Promise<void>; fail: () => Promise<void> }[] = [];
  const app = createTestApp();
  app.client.getTicker = ({ instrument_name }) =>
    new Promise((resolve, reject) => {
      const ticker = { instrument_name, mark_price: 0.1, index_price: 100000, underlying_price: 100000, mark_iv: 50 };
      requests.push({
        name: instrument_name,
        // Wrapped in act, so the state updates that follow are done before the next expectation.
        answer: () => act(async () => resolve(ticker as TickerRecord)),
        fail: () => act(async () => reject(refusal)),
      });
    });
  const { result, rerender } = renderHook(useComboPnl, { initialProps: [] as ComboLeg[], wrapper: app.wrapper });
  // Without legs, no ticker is requested.
  expect(requests).toEqual([]);

  rerender(calls(['30JAN26']));
  // Replaces the legs while the first request is still open.
  rerender(calls(['27MAR26', '26JUN26']));
  await requests[0]?.answer();
  // The late answer belongs to the replaced legs and must not show as a profit.
  expect(result.current).toBeUndefined();
  await requests[1]?.answer();
  // This request exists only once the previous one is answered, as tickers are fetched one after
  // another.
  await requests[2]?.answer();
  expect(requests.map(({ name }) => name.split('-')[1])).toEqual(['30JAN26', '27MAR26', '26JUN26']);
  expect(result.current?.values).toHaveLength(result.current?.domain.length ?? 0);
  // Index price and strike are both 100000, so the range runs from 90000 to 110000 in steps of
  // 100: 200 prices before unknown profits are dropped.
  expect(result.current?.values.length).toBeGreaterThan(50);

  jest.spyOn(console, 'error').mockImplementation(() => {});
  rerender(calls(['25SEP26']));
  const show = jest.fn();
  // The failure is reported before the hook has seen it. The hook's later claim must still keep
  // the message from being shown.
  reportUnlessClaimed(refusal, 'Instrument is not found', show);
  await requests[3]?.fail();
  // Lets pending timers run, so a message that was merely delayed would be noticed.
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  expect(show).not.toHaveBeenCalled();
  // The profit of the previous legs is gone as well.
  expect(result.current).toBeUndefined();
  rerender([]);
  expect(result.current).toBeUndefined();
});
