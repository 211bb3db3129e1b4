/*
 * Runs the hook against a fake endpoint that leaves out bookings after the requested end time,
 * with a fake clock to let days pass.
 */
import { renderHook } from '@testing-library/react';
import type { TransactionLogParams } from '../../api-client/methods/settings';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { useTransactionLog } from './useTransactionLog';

const DAY_MS = 24 * 3600 * 1000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a log that has been open for days still loads new transactions', async () => {
  const bookings = [{ id: 1, timestamp: Date.now() }];
  const app = createTestApp({
    'private/get_transaction_log': ({ end_timestamp }: TransactionLogParams) => ({
      logs: bookings.filter(({ timestamp }) => timestamp <= end_timestamp),
      continuation: null,
    }),
  });
  await app.logIn();
  app.store.dispatch(inventoryActions.setConnectionState(true));
  const { result } = renderHook(useTransactionLog, app);
  const ids = () => result.current.transactions.map(({ id }) => id);
  await passTime(0);
  expect(ids()).toEqual([1]);

  app.setFocus(false);
  // Three days exceed the one day that the hook adds to the current time, so an end time kept from
  // the first load would leave out entry 2.
  await passTime(3 * DAY_MS);
  // Goes to the front because the endpoint answers with the newest first.
  bookings.unshift({ id: 2, timestamp: Date.now() });
  app.setFocus(true);
  await passTime(0);
  expect(ids()).toEqual([2, 1]);
});
