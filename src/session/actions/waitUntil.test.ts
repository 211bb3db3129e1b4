/*
 * Checks how waitUntil behaves when the phone's clock is changed during a wait. Jest's fake timers
 * drive both clocks: advancing them moves Date.now and performance.now together, while
 * setSystemTime shifts Date.now alone.
 */
import { waitUntil } from './waitUntil';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

// With a limit of 5,000 ms, a change of -60,000 after 2,000 ms puts the clock before the start,
// and +60,000 puts it past the limit. After -1,000, performance.now still ends the wait.
test.each([
  { change: 0, comesAfterMs: 4_800, isInTime: true },
  { change: 0, comesAfterMs: 5_200, isInTime: false },
  { change: -1_000, comesAfterMs: 4_800, isInTime: true },
  { change: -1_000, comesAfterMs: 5_200, isInTime: false },
  { change: -60_000, comesAfterMs: 4_800, isInTime: false },
  { change: 60_000, comesAfterMs: 4_800, isInTime: false },
])('a condition that holds after $comesAfterMs ms, with the clock set by $change ms: $isInTime', async (times) => {
  const { change, comesAfterMs, isInTime } = times;
  let hasCome = false;
  const result = waitUntil(() => hasCome, 5_000);
  await jest.advanceTimersByTimeAsync(2_000);
  jest.setSystemTime(Date.now() + change);
  await jest.advanceTimersByTimeAsync(comesAfterMs - 2_000);
  hasCome = true;
  await jest.advanceTimersByTimeAsync(60_000);
  await expect(result).resolves.toBe(isInTime);
});

test('a wait without a limit continues, whatever the clock does', async () => {
  let hasCome = false;
  const result = waitUntil(() => hasCome);
  // With a limit, a clock set to before the start would end the wait.
  jest.setSystemTime(0);
  await jest.advanceTimersByTimeAsync(10_000);
  hasCome = true;
  await jest.advanceTimersByTimeAsync(200);
  await expect(result).resolves.toBe(true);
});
