/*
 * Requests each row twice within one interval, on a fake clock.
 */
import { renderTogether } from './renderTogether';

test('the values of a list render together, each once, without those of unmounted rows', () => {
  jest.useFakeTimers();
  const rendered: number[] = [];
  const rows = Array.from({ length: 4 }, (_, row) => renderTogether(() => rendered.push(row)));
  for (const request of [...rows, ...rows]) request();
  expect(rendered).toEqual([0]);
  rows[2]?.cancel();
  jest.advanceTimersByTime(100);
  // Row 0 rendered at once, so its second request queues behind 1 and 3.
  expect(rendered).toEqual([0, 1, 3, 0]);
  jest.useRealTimers();
});
