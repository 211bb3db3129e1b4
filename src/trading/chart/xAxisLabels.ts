import { ticks } from 'd3-array';
import { toPlainText } from '../../model/numbers/decimalArithmetic';
import { dayjs } from '../../platform/dates/dayjs';
import { type Interval, linearScale } from './linearScale';
import type { XAxisType } from './types';

const HOUR = 3_600_000;

export type XAxisLabel = { value: number; label: string };

function describeTime(time: number, neighbour: number | undefined): string {
  const [date, other] = [dayjs.utc(time), dayjs.utc(neighbour ?? time)];
  if (!date.isSame(other, 'year')) return date.format('YYYY');
  return date.isSame(other, 'day') ? date.format('HH:00') : date.format('DD.MMM');
}

/**
 * About `steps` labels at whole hours in equal distances. `pointLabels` are times in ms, in ascending order. A label
 * shows what has changed since the one before it: the year, the day or the hour.
 */
export function getXAxisLabelsForDate(pointLabels: readonly string[], steps: number): XAxisLabel[] {
  const times = pointLabels.map(Number);
  const [first = 0] = times;
  const covered = (times[Math.max(Math.floor(times.length / steps), 1)] ?? first) - first;
  const spacing = Math.ceil(covered / HOUR) * HOUR;

  const chosen: number[] = [];
  for (const time of times) {
    const last = chosen.at(-1);
    if (time % HOUR === 0 && (last === undefined || (time !== last && time - last === spacing))) chosen.push(time);
  }
  return chosen.map((value, index) => ({ value, label: describeTime(value, chosen[index ? index - 1 : 1]) }));
}

type LabelsOptions = {
  /** The points' labels in order, and the position of each */
  labels: readonly string[];
  scale: (label: string) => number | undefined;
  steps: number;
  type: XAxisType;
  xDomain: Interval;
  xRange: Interval;
};

/** The labels of the x axis with their positions in px. */
export function getXAxisLabels({
  labels,
  scale,
  steps,
  type,
  xDomain,
  xRange,
}: LabelsOptions): (XAxisLabel & { x: number })[] {
  if (type === 'date') {
    return getXAxisLabelsForDate(labels, steps).map((entry) => ({ ...entry, x: scale(String(entry.value)) ?? 0 }));
  }
  const { toPixels } = linearScale(xDomain, xRange);
  return ticks(...xDomain, steps).map((value) => ({ value, label: toPlainText(value), x: toPixels(value) }));
}
