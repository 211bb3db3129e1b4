// Everything that looks random comes from here. The same name and moment always give the same value, so that charts,
// trades and tickers agree without anything being stored.

// Taken out once: in a test's sandbox each look at a global costs more than the sum that it is for
const { floor, imul, sqrt } = Math;

const YEAR = 365.25 * 24 * 3600 * 1000;
/** Periods of the waves that add up to a walk: a second, two, four, and so on up to a year. */
const WAVES = Array.from({ length: 26 }, (_, power) => {
  const period = 1000 * 2 ** power;
  return { period, height: sqrt(period / YEAR) };
});

const seeds = new Map<string, number>();

/** The number that a name starts its random values from. */
export function seedOf(name: string): number {
  let seed = seeds.get(name);
  if (seed === undefined) {
    seed = 2166136261;
    for (let i = 0; i < name.length; i++) seed = imul(seed ^ name.charCodeAt(i), 16777619);
    seeds.set(name, seed);
  }
  return seed;
}

/** The nth random value of a seed, from 0 up to 1. */
export function randomAt(seed: number, n: number): number {
  let x = seed ^ imul(n | 0, 0x9e3779b1) ^ imul(floor(n / 2 ** 32), 0x85ebca6b);
  x = imul(x ^ (x >>> 16), 0x7feb352d);
  x = imul(x ^ (x >>> 15), 0x846ca68b);
  return ((x ^ (x >>> 16)) >>> 0) / 2 ** 32;
}

const origins = new Map<number, number>();

/**
 * A random walk through time in ms, from 0 at time 0. It moves by about 1 in a year, and by the root of the time within
 * it.
 */
export function walk(seed: number, time: number): number {
  let origin = origins.get(seed);
  if (origin === undefined) {
    origin = sumOfWaves(seed, 0);
    origins.set(seed, origin);
  }
  return sumOfWaves(seed, time) - origin;
}

function sumOfWaves(seed: number, time: number): number {
  let sum = 0;
  for (let wave = 0; wave < WAVES.length; wave++) {
    const { period, height } = WAVES[wave] as (typeof WAVES)[number];
    const step = floor(time / period);
    const from = randomAt(seed + wave, step);
    sum += height * (2 * (from + (randomAt(seed + wave, step + 1) - from) * (time / period - step)) - 1);
  }
  return sum;
}
