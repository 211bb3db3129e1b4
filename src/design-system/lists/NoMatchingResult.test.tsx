/*
 * Renders the placeholder for each load status under fake timers and checks its text at once, then
 * looks for a progress bar at 0, 499 and 500 ms.
 */
import { render, screen } from '@testing-library/react';
import type { LoadStatus } from '../../store/LoadStatus';
import { passTime } from '../../testing/passTime';
import { NoMatchingResult } from './NoMatchingResult';

afterEach(() => jest.useRealTimers());

test.each<[LoadStatus, string, boolean]>([
  ['loading', '', true],
  ['failed', 'Something went wrong when refreshing', false],
  ['loaded', 'No deposits', false],
])('an empty list that is %s shows "%s", and its loader only after half a second', async (status, text, hasLoader) => {
  jest.useFakeTimers();
  const { container } = render(<NoMatchingResult status={status} text="No deposits" />);
  expect([container.textContent, screen.queryByRole('progressbar')]).toEqual([text, null]);
  await passTime(499);
  expect(screen.queryByRole('progressbar')).toBeNull();
  // Together with the 499 ms before, this lands on exactly 500 ms, so a loader that comes 1 ms
  // early or late fails the test.
  await passTime(1);
  expect(screen.queryByRole('progressbar') !== null).toBe(hasLoader);
});
