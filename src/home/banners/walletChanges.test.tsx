/*
 * Runs both wallet hooks against a test exchange, first for the state after login and then for
 * changes made while they are subscribed.
 */
import { startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { useWithdrawalAddressBook } from './useWithdrawalAddressBook';
import { useWithdrawalDelay } from './useWithdrawalDelay';

test('blocked addresses and a pending shorter delay load at the start and follow changes', async () => {
  for (const method of ['info', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  const exchange = await startTestExchange();
  const app = startApp(exchange, () => ({ book: useWithdrawalAddressBook(), delay: useWithdrawalDelay() }));
  await until(() => app.status.initialized);
  await app.logIn();
  const waiting = () => app.hook.book.btc?.map(({ label }) => label) ?? [];
  await until(() => waiting().length > 0);
  expect([waiting(), app.hook.delay]).toEqual([['New phone'], { value: 0 }]);

  // Read before the status changes, because the confirmed entry leaves the book and its address
  // can't be looked up there afterwards.
  const address = app.hook.book.btc?.[0]?.address ?? '';
  exchange.control.setAddress({ account: 'trader', address, status: 'confirmed' });
  await app.client.send('private/set_withdrawal_delay', { delay: 3 });
  // The delay goes from 0 to 3 first, so that 1 is a reduction. The test expects it as a pending
  // change in the field to, not as the current value.
  await app.client.send('private/set_withdrawal_delay', { delay: 1 });
  await until(() => app.hook.delay?.to === 1 && !waiting().length);
});
