import { ticks } from 'd3-array';

export type Interval = readonly [start: number, end: number];

export type LinearScale = {
  toPixels: (value: number) => number;
  toValue: (pixels: number) => number;
  /** About `count` round values. */
  ticks: (count: number) => number[];
};

/** If the domain is a single value, it maps to the end of the range. */
export function linearScale(domain: Interval, range: Interval): LinearScale {
  const extent = domain[1] - domain[0];
  const length = range[1] - range[0];
  return {
    toPixels: (value) => (extent ? range[0] + ((value - domain[0]) / extent) * length : range[1]),
    toValue: (pixels) => domain[0] + ((pixels - range[0]) / length) * extent,
    ticks: (count) => ticks(domain[0], domain[1], count),
  };
}
