import { getChartFont } from './chartFont';
import { linearScale } from './linearScale';
import { getXAxisLabels, getXAxisLabelsForDate } from './xAxisLabels';
import { getYAxisLabels } from './yAxisLabels';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const times = (start: number, count: number, step: number) =>
  Array.from({ length: count }, (_, index) => String(start + index * step));
const datesOf = (labels: string[], steps: number) => getXAxisLabelsForDate(labels, steps).map(({ label }) => label);

test.each([
  // 241 points, a quarter of which covers an hour
  ['minutes', times(Date.UTC(2024, 2, 5, 7, 59), 241, MINUTE), 4, ['08:00', '09:00', '10:00', '11:00']],
  [
    'hours over midnight',
    times(Date.UTC(2024, 2, 4, 21), 6, HOUR),
    6,
    ['21:00', '22:00', '23:00', '05.Mar', '01:00', '02:00'],
  ],
  ['days over the new year', times(Date.UTC(2024, 11, 30), 4, 24 * HOUR), 4, ['30.Dec', '31.Dec', '2025', '02.Jan']],
  ['fewer points than steps', times(Date.UTC(2024, 2, 5, 8), 3, HOUR), 12, ['08:00', '09:00', '10:00']],
  ['one point', times(Date.UTC(2024, 2, 5, 8), 1, HOUR), 12, ['08:00']],
  ['no whole hour', times(1, 90, MINUTE), 12, []],
  ['the same time twice', ['0', '0', '0'], 12, ['00:00']],
])('dates of %s', (_, labels, steps, texts) => {
  expect(datesOf(labels, steps)).toEqual(texts);
});

test('round numbers are spaced in proportion', () => {
  const options = { labels: ['5', '25'], scale: () => 0, steps: 4, type: 'number', xRange: [0, 200] } as const;
  expect(getXAxisLabels({ ...options, xDomain: [5, 25] })).toEqual([
    { value: 5, label: '5', x: 0 },
    { value: 10, label: '10', x: 50 },
    { value: 15, label: '15', x: 100 },
    { value: 20, label: '20', x: 150 },
    { value: 25, label: '25', x: 200 },
  ]);
  expect(getXAxisLabels({ ...options, xDomain: [5, 5] })).toEqual([{ value: 5, label: '5', x: 200 }]);
});

describe('a second series', () => {
  const labelsOf = (top: number, bottom: number) =>
    getYAxisLabels({
      yScale: linearScale([0, 200], [200, 0]),
      font: getChartFont(10),
      ticks: 2,
      plotHeight: 200,
      secondaryScales: [{ scale: linearScale([bottom, top], [200, 0]), formattingMethod: (value) => value.toFixed(3) }],
    }).map(({ text, isBold }) => (isBold ? `*${text}*` : text));

  test('has its values under the ticks, without a negative zero', () => {
    expect(labelsOf(-0.0001, -2)).toEqual(['0', '-2.000', '100', '-1.000', '200', '0.000']);
  });

  test('has a label at its zero', () => {
    expect(labelsOf(3, -1)).toEqual(['0', '-1.000', '100', '1.000', '200', '3.000', '*0.000*']);
  });

  test('labels a zero near a tick only once, and drops the label that it would cover', () => {
    expect(labelsOf(1, -1)).toEqual(['0', '-1.000', '100', '*0.000*', '200', '1.000']);
    expect(labelsOf(1.05, -0.95)).toEqual(['0', '-0.950', '100', '200', '1.050', '*0.000*']);
  });
});
