/*
 * Checks the px layout that `getSeriesGeometry` gives in a plot of 300 by 100 with about 4 ticks.
 * `geometryOf` labels its values 0, 10, 20 and so on, so labels and positions can't be confused.
 * Expected heights come mostly from `yScale`, which ties the curve to the scale.
 */
import { getSeriesGeometry } from './seriesGeometry';

const size = { chartWidth: 300, chartHeight: 100 };
const geometryOf = (...values: number[]) =>
  getSeriesGeometry({ data: values.map((value, index) => ({ label: String(index * 10), value })) }, size, 4);

test('points spread over the plot, and the curve passes through each of them', () => {
  const { xScale, stepX, yScale, pathLine, heightAt } = geometryOf(0, 10, 5, 20);
  expect(['0', '10', '30'].map(xScale)).toEqual([0, 100, 300]);
  expect(stepX).toBe(100);
  // The values 0 to 20 get a margin of 2, and rounding -2 to 22 outwards ends at -10 to 30, so 10
  // lies at 50 px.
  expect(yScale.ticks(4)).toEqual([-10, 0, 10, 20, 30]);
  expect([30, 10, -10].map(yScale.toPixels)).toEqual([0, 50, 100]);
  expect(pathLine).toMatch(/^M0,75C50,75,50,50,100,50C/);
  for (const [x, value] of [
    [0, 0],
    [100, 10],
    [200, 5],
    [300, 20],
  ] as const) {
    // One decimal is enough because `heightAt` finds its place on the curve by bisection, down to
    // 1e-4.
    expect(heightAt(x)).toBeCloseTo(yScale.toPixels(value), 1);
  }
  // Halfway between two points the curve is halfway up
  expect(heightAt(50)).toBeCloseTo(yScale.toPixels(5), 1);
});

test('a straight line goes directly from point to point', () => {
  const data = [0, 10, 5].map((value, index) => ({ label: String(index), value }));
  const { pathLine, heightAt, yScale } = getSeriesGeometry({ data, isStraight: true }, size, 4);
  expect(pathLine.match(/[A-Z]/g)).toEqual(['M', 'L', 'L']);
  // Points are 150 px apart here, so 30 px is a fifth of the way from 0 to 10.
  expect(heightAt(30)).toBeCloseTo(yScale.toPixels(2), 8);
});

test('the length covers the curve', () => {
  const { pathLength } = geometryOf(0, 0);
  // One level segment of 300 px, raised by the 1% allowance, gives 303.
  expect(pathLength).toBeGreaterThanOrEqual(300);
  expect(pathLength).toBeLessThan(304);
});

test.each([
  ['one point', [7]],
  ['one point of 0', [0]],
  ['equal values', [7, 7, 7]],
  ['equal negative values', [-7, -7]],
])('%s draw a level line inside the plot', (_, values) => {
  const { pathLine, heightAt, stepX, yScale, xScale, pathLength } = geometryOf(...values);
  expect(pathLine).not.toMatch(/NaN|Infinity/);
  expect(yScale.ticks(4).length).toBeGreaterThan(2);
  expect(Number.isFinite(stepX) && pathLength >= 300).toBe(true);
  // The last label stands at the right end, even when it is also the first.
  expect(xScale(String((values.length - 1) * 10))).toBe(300);
  expect(heightAt(0)).toBe(heightAt(300));
  expect(heightAt(0)).toBeGreaterThan(0);
  expect(heightAt(0)).toBeLessThan(100);
});
