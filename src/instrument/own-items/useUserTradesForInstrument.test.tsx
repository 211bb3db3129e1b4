/*
 * Runs the hook against a scripted server and checks which pages it asks for and which trades it
 * keeps. Answers are used up in order, so a test spells out the whole exchange in its call to
 * open.
 */
import { renderHook } from '@testing-library/react';
import type { UserTradeRecord } from '../../api-client/types/orders';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { useUserTradesForInstrument } from './useUserTradesForInstrument';

/**
 * Ids and timestamps count down together: trades(30, 8) runs from 30 to 23, and trades(22, 12)
 * continues it without a gap.
 */
const trades = (newest: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({ trade_id: `${newest - i}`, timestamp: newest - i }) as UserTradeRecord);

afterEach(() => jest.restoreAllMocks());

/**
 * An Error among the answers is thrown as a failed request. The wait ends once all answers are
 * used and the status is 'loaded', so a spare answer would make it time out.
 */
async function open(...answers: (object | Error)[]) {
  const asked: object[] = [];
  const app = createTestApp({
    'private/get_user_trades_by_instrument': ({ count, historical }: { count: number; historical: boolean }) => {
      asked.push({ count, historical });
      const answer = answers.shift();
      if (answer instanceof Error) throw answer;
      return answer;
    },
  });
  await app.logIn();
  const { result } = renderHook(() => useUserTradesForInstrument('BTC-PERPETUAL'), app);
  await until(() => answers.length === 0 && result.current.status === 'loaded');
  return { app, asked, result };
}

test('a short recent page is filled up with older trades, and new ones push the oldest out', async () => {
  const { app, asked, result } = await open(
    { trades: trades(30, 8), has_more: false },
    { trades: trades(22, 12), has_more: false },
  );
  expect(asked).toEqual([
    { count: 20, historical: false },
    { count: 12, historical: true },
  ]);
  expect(result.current).toMatchObject({ trades: trades(30, 20), hasMore: false });
  // The report holds trades 31 and 30. 30 is already listed and must not appear twice, so there
  // are 21 rows, and 11 drops off the end.
  app.notify('user.trades.BTC-PERPETUAL.100ms', trades(31, 2));
  expect(result.current).toMatchObject({ trades: trades(31, 20), hasMore: true });
});

test('0 trades are never requested, and loaded trades stay when the rest fails', async () => {
  const full = await open({ trades: trades(30, 20), has_more: false });
  expect(full.asked).toHaveLength(1);
  // The server reports no more recent trades, but older ones were not asked for, so there may be
  // more.
  expect(full.result.current.hasMore).toBe(true);

  jest.spyOn(console, 'error').mockImplementation(() => {});
  const half = await open({ trades: trades(30, 8), has_more: false }, new Error('busy'));
  expect(half.result.current.trades).toEqual(trades(30, 8));
});
