/*
 * Checks with Jest's fake clock that setting, firing and clearing named timers leaves the expected
 * calls and names.
 */
import { Timer } from './Timer.ts';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a name has one timer, which exists until it is cleared', () => {
  const timer = new Timer();
  const [tick, guard, other] = [jest.fn(), jest.fn(), jest.fn()];
  timer.set('a', 'interval', tick, 10);
  jest.advanceTimersByTime(25);
  timer.set('a', 'timeout', guard, 10);
  timer.set('b', 'interval', other, 100);
  // The clock goes from 25 to 75: guard fires at 35, tick would have fired again at 30, and other
  // is due only at 125.
  jest.advanceTimersByTime(50);
  expect([tick, guard, other].map((fn) => fn.mock.calls.length)).toEqual([2, 1, 0]);
  expect(timer.exists('a')).toBe(true);
  timer.clear('a');
  expect(timer.exists('a')).toBeUndefined();
  timer.clearAll();
  jest.advanceTimersByTime(500);
  expect(other).not.toHaveBeenCalled();
});
