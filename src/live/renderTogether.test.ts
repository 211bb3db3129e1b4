import { renderTogether } from './renderTogether';

test('the values of a long list render in parts, each once, without those of a row that has gone meanwhile', () => {
  jest.useFakeTimers();
  const rendered: number[] = [];
  const rows = Array.from({ length: 10 }, (_, row) => renderTogether(() => rendered.push(row)));
  for (const request of [...rows, ...rows]) request();
  expect(rendered).toEqual([0]);
  jest.advanceTimersByTime(100);
  expect(rendered).toEqual([0, 1, 2, 3, 4, 5, 6]);
  rows[8]?.cancel();
  jest.advanceTimersByTime(50);
  expect(rendered).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 9, 0]);
  jest.useRealTimers();
});
