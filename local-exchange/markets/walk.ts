// The source of all randomness in the markets. It is deterministic: the same seed and time always give the same value,
// so that charts, trades and tickers agree without storing anything.

// Destructured once, because reading a global is slow in Jest's sandbox
const { floor, imul, sqrt } = Math;

const YEAR = 365.25 * 24 * 3600 * 1000;
/** The waves that add up to a walk, with periods from one second, doubling up to about a year. */
const WAVES = Array.from({ length: 26 }, (_, power) => {
  const period = 1000 * 2 ** power;
  return { period, height: sqrt(period / YEAR) };
});

const seeds = new Map<string, number>();

/** Hashes a name to a seed. */
export function seedOf(name: string): number {
  let seed = seeds.get(name);
  if (seed === undefined) {
    seed = 2166136261;
    for (let i = 0; i < name.length; i++) seed = imul(seed ^ name.charCodeAt(i), 16777619);
    seeds.set(name, seed);
  }
  return seed;
}

/** The nth random value of a seed, from 0 to below 1. */
export function randomAt(seed: number, n: number): number {
  let x = seed ^ imul(n | 0, 0x9e3779b1) ^ imul(floor(n / 2 ** 32), 0x85ebca6b);
  x = imul(x ^ (x >>> 16), 0x7feb352d);
  x = imul(x ^ (x >>> 15), 0x846ca68b);
  return ((x ^ (x >>> 16)) >>> 0) / 2 ** 32;
}

const origins = new Map<number, number>();

/**
 * Value of a random walk at a time in ms. It starts with 0 at time 0 and moves by about 1 in a year; over shorter
 * times, by the square root of that fraction of a year.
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
