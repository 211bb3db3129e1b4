/*
 * Groups four records given out of order and checks the order, the defaults and the warning.
 */
import type { BrokerHistoryRecord } from '../../api-client/types/brokers';
import { getGroupedBrokerHistory } from './getGroupedBrokerHistory';

test('the history has a group for each broker, the newest first, and leaves out records without a name', () => {
  // Keeps the expected warning out of the test's output and counts it.
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const record = (name: string, timestamp: number) => ({ name, timestamp, state: 'pending' }) as BrokerHistoryRecord;
  // B's 7 lies between A's 5 and 9, so A leads by its newest record.
  const groups = getGroupedBrokerHistory([record('A', 5), record('B', 7), record('', 8), record('A', 9)]);
  expect(
    groups.map(({ broker_name, historyItems }) => [broker_name, historyItems.map((one) => one.timestamp)]),
  ).toEqual([
    ['A', [9, 5]],
    ['B', [7]],
  ]);
  expect(groups[0]).toMatchObject({ description: '', latestTimestamp: 9 });
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});
