/*
 * Rerenders the hook partway through a delay on a fake clock, so call counts tell a kept timer
 * from a restarted one.
 */
import { renderHook } from '@testing-library/react';
import { useInterval } from './useInterval';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a new callback keeps the running interval, a new delay restarts it, and null stops it', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const { rerender } = renderHook(({ callback, delay }) => useInterval(callback, delay), {
    initialProps: { callback: first, delay: 7000 as number | null },
  });
  jest.advanceTimersByTime(6000);
  rerender({ callback: second, delay: 7000 });
  // 6000 + 1000 completes the first 7000 ms; a restarted timer would leave both counts at 0.
  jest.advanceTimersByTime(1000);
  expect([first, second].map((callback) => callback.mock.calls.length)).toEqual([0, 1]);

  jest.advanceTimersByTime(6000);
  rerender({ callback: second, delay: 3000 });
  // The 6000 ms already waited don't count: 3000 runs from the rerender.
  jest.advanceTimersByTime(2999);
  expect(second).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1);
  expect(second).toHaveBeenCalledTimes(2);

  rerender({ callback: second, delay: null });
  jest.advanceTimersByTime(60_000);
  expect(second).toHaveBeenCalledTimes(2);
});
