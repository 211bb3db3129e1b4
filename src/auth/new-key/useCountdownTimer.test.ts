/*
 * Checks how the countdown formats its time and that it follows the clock.
 */
import { act, renderHook } from '@testing-library/react';
import { useCountdownTimer } from './useCountdownTimer';

test.each([
  [59, '00:59'],
  [300, '05:00'],
  [3661, '01:01:01'],
])('%i seconds show as %s', (seconds, time) => {
  expect(renderHook(() => useCountdownTimer(seconds)).result.current.time).toBe(time);
});

test('time in the background counts, and the timer stops at zero', () => {
  jest.useFakeTimers({ now: 0 });
  const { result } = renderHook(() => useCountdownTimer(300));
  act(() => result.current.start());
  act(() => jest.advanceTimersByTime(2000));
  expect(result.current.counter).toBe(298);
  // Moves the clock without running the interval, like an app in the background. The next tick
  // comes at 401 seconds: 300 - 401 = -101.
  jest.setSystemTime(400_000);
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current).toMatchObject({ counter: -101, time: '00:00' });
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
