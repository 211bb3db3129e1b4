/*
 * Drives the hook with a fake client and fake timers, so that the test decides when each request
 * is answered and when each interval ends. Requests are collected in one list and their open
 * promises in another, both in the order of sending. The steps build on each other: later indexes
 * and counts rely on the requests sent before.
 */
import { act, renderHook } from '@testing-library/react';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { createTestApp } from '../../testing/createTestApp';
import { type OrderFormMargins, useOrderFormMargins } from './useOrderFormMargins';

const PERPETUAL = 'BTC-PERPETUAL';
const COMBO = 'BTC-RR-25JUN27-90000_110000';

type Answer = { resolve: (margins: OrderFormMargins) => void; reject: (error: Error) => void };

// With an interval of 2000 ms, the amounts 1, 10 and 100.4 end in one request for 100, as dollar
// amounts are rounded to whole ones.
test('a burst of amounts sends one request, only the latest answer counts, and only combos may have a price of 0', async () => {
  const app = createTestApp();
  const asked: object[] = [];
  const answers: Answer[] = [];
  app.client.getMargins = ((params: object) => {
    asked.push(params);
    return new Promise<OrderFormMargins>((resolve, reject) => answers.push({ resolve, reject }));
  }) as typeof app.client.getMargins;
  app.client.getScopeStringFromAuthData = () => 'trade:read_write';
  await app.logIn();
  // The hook returns zeros and asks nothing until the user is logged in and the scope grants the
  // right to write trades.
  await act(() => app.store.dispatch(userAsyncActions.fetchScope()));

  jest.useFakeTimers();
  // The asynchronous variant also lets promise callbacks run between timers, and act applies the
  // state updates they cause.
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const { result, rerender } = renderHook(useOrderFormMargins, {
    wrapper: app.wrapper,
    initialProps: { instrument: PERPETUAL, orderAmount: 1, orderPrice: 100 },
  });
  const enter = (orderAmount: number) => rerender({ instrument: PERPETUAL, orderAmount, orderPrice: 100 });
  enter(10);
  enter(100.4);
  await pass(2000);
  expect(asked).toEqual([{ instrument_name: PERPETUAL, amount: 100, price: 100 }]);

  enter(200);
  await pass(2000);
  await act(async () => answers[1]?.resolve({ buy: 2, sell: 3 }));
  // The answer for 100 arrives after the one for 200 and must not replace it.
  await act(async () => answers[0]?.resolve({ buy: 1, sell: 1 }));
  expect(result.current).toEqual({ buy: 2, sell: 3 });

  enter(300);
  // Margins belong to an amount, so those for 200 vanish at once.
  expect(result.current).toBeUndefined();
  await pass(2000);
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await act(async () => answers[2]?.reject(new Error('refused')));
  expect(result.current).toBeUndefined();

  // 0.4 rounds to 0, which gives zeros without a request and also hides the error before.
  enter(0.4);
  expect(result.current).toEqual({ buy: 0, sell: 0 });
  await pass(5000);
  expect(asked).toHaveLength(3);

  for (const instrument of [PERPETUAL, COMBO]) {
    rerender({ instrument, orderAmount: 1, orderPrice: 0 });
    await pass(2000);
  }
  // The perpetual with a price of 0 added no request.
  expect(asked.slice(3)).toEqual([{ instrument_name: COMBO, amount: 1, price: 0 }]);
  jest.useRealTimers();
});
