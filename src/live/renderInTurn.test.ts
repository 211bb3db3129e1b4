/*
 * Steps a fake clock one 16 ms frame at a time to check batch sizes and order.
 */
import { renderInTurn } from './renderInTurn';

test('the first values of a long list render in batches, in order, without those of unmounted rows', () => {
  jest.useFakeTimers();
  const rendered: number[] = [];
  const rows = Array.from({ length: 30 }, (_, row) => renderInTurn(() => rendered.push(row)));
  const upTo = (end: number) => Array.from({ length: end }, (_, row) => row);
  for (const request of rows) request();
  expect(rendered).toEqual(upTo(12));
  jest.advanceTimersByTime(16);
  expect(rendered).toEqual(upTo(24));
  // Refused room in the second batch, row 24 still waits here, so only 25 to 29 remain.
  rows[24]?.cancel();
  jest.advanceTimersByTime(16);
  expect(rendered).toEqual(upTo(30).filter((row) => row !== 24));
  jest.advanceTimersByTime(16);
  // With nothing waiting, a request renders synchronously again.
  rows[0]?.();
  expect(rendered.at(-1)).toBe(0);
  jest.useRealTimers();
});
