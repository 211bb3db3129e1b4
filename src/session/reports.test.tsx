/*
 * Sends order and portfolio notifications through a test app, some of them null, and checks what
 * reaches the store. The two hooks are rendered after login and under fake timers, so the test
 * decides when their timers run.
 */
import { act, renderHook } from '@testing-library/react';
import { usePortfolio } from '../accounts/usePortfolio';
import { inventoryActions } from '../store/inventory/inventorySlice';
import { order, summary } from '../store/testing/records';
import { createTestApp } from '../testing/createTestApp';
import { USER_CHANGES, useUserData } from './useUserData';

test('an empty notification does not lose the others of its batch', async () => {
  const app = createTestApp();
  await app.logIn();
  act(() => void app.store.dispatch(inventoryActions.setConnectionState(true)));
  jest.useFakeTimers();
  await act(async () => void renderHook(() => [useUserData(), usePortfolio()], app));
  const user = () => app.store.getState().user;
  app.notify(USER_CHANGES, { orders: [order('1'), order('2')] });
  // Each null comes right after a real change. Order 1 must still go, leaving only order 2, and
  // the BTC equity must still arrive.
  for (const data of [{ orders: [order('1', { order_state: 'cancelled' })] }, null]) app.notify(USER_CHANGES, data);
  for (const data of [summary('BTC', { equity: 1 }), null]) app.notify('user.portfolio.any', data);
  act(() => jest.advanceTimersByTime(1000));
  expect(Object.keys(user().openOrders['BTC-PERPETUAL'] ?? {})).toEqual(['2']);
  expect(user().portfolio?.BTC?.equity).toBe(1);
  jest.useRealTimers();
});
