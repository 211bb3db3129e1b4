/*
 * Renders the list of public trades against a test app and checks when it loads and what it shows.
 * Loading is set off by displaying the list and by the return of the screen's focus, so the tests
 * switch these and wait for the outcome.
 */
import { render, screen } from '@testing-library/react';
import type { PublicTradeRecord } from '../../api-client/types/orders';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { RecentTrades } from './RecentTrades';

afterEach(() => jest.restoreAllMocks());

/**
 * The id is built from the trade_seq that is passed in, not from the default, so tests that look
 * for a row such as recent-trade-t1 have to pass it.
 */
const trade = (fields: Partial<PublicTradeRecord>): PublicTradeRecord => ({
  trade_id: `t${fields.trade_seq}`,
  trade_seq: 1,
  instrument_name: 'BTC-PERPETUAL',
  timestamp: Date.now(),
  price: 50_000,
  amount: 10,
  direction: 'buy',
  ...fields,
});

test("a failure doesn't show as an empty market, and the list loads again when it is shown again", async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Used up in order: the first request fails, the second finds an empty market. The two must lead
  // to different texts.
  const answers = [
    { code: 10040, message: 'busy' },
    { trades: [], has_more: false },
  ];
  const app = createTestApp({
    'public/get_last_trades_by_instrument': () => {
      const answer = answers.shift();
      // An entry with a code stands for an error of the exchange and is thrown; others are
      // returned as results.
      if (answer && 'code' in answer) throw answer;
      return answer;
    },
  });
  const list = (isListDisplayed: boolean) => (
    <RecentTrades instrumentName="BTC-PERPETUAL" isListDisplayed={isListDisplayed} />
  );
  const { rerender } = render(list(true), app);
  await screen.findByText('Something went wrong when refreshing');
  // Hiding and showing the list is the sole trigger for the second request here. Without it the
  // failure text would stay.
  rerender(list(false));
  rerender(list(true));
  await screen.findByText('Nothing here...');
});

test('trades of other days show their date', async () => {
  const app = createTestApp({
    'public/get_last_trades_by_instrument': {
      trades: [
        trade({ trade_seq: 2, timestamp: Date.now() }),
        trade({ trade_seq: 1, timestamp: Date.UTC(2025, 2, 3, 9, 15, 2), direction: 'sell' }),
      ],
      has_more: false,
    },
  });
  render(<RecentTrades instrumentName="BTC-PERPETUAL" isListDisplayed />, app);
  await until(() => screen.queryAllByTestId(/^recent-trade-/).length === 2);
  const texts = screen.getAllByTestId(/^recent-trade-/).map((row) => row.textContent);
  // The $ after the time rules out a date on today's trade. Months in Date.UTC start at 0, so 2 is
  // March, and the expected 09:15:02 is the time in UTC.
  expect(texts).toEqual([expect.stringMatching(/\d\d:\d\d:\d\d$/), expect.stringMatching(/09:15:02, 3 Mar 2025$/)]);
});

test('trades that were made while another screen had the focus are listed afterwards', async () => {
  // The answer copies this array at the time of a request, so a trade added later appears in the
  // next response and leaves earlier ones unchanged.
  const trades = [trade({ trade_seq: 1 })];
  const app = createTestApp({
    'public/get_last_trades_by_instrument': () => ({ trades: [...trades], has_more: false }),
  });
  render(<RecentTrades instrumentName="BTC-PERPETUAL" isListDisplayed />, app);
  await screen.findByTestId('recent-trade-t1');
  app.setFocus(false);
  // No report announces this trade, so it can reach the list just through a new request after the
  // focus returns.
  trades.unshift(trade({ trade_seq: 2 }));
  app.setFocus(true);
  await screen.findByTestId('recent-trade-t2');
});
