import { floatModulo } from '../numbers/decimalArithmetic.ts';

type Value = number | null | undefined;

const gcd = (a: Value, b: Value): number =>
  // Skips the slow division in the usual case that all values are equal
  b && a !== b ? gcd(b, floatModulo(a, b)) : Math.abs(a ?? Number.NaN);

/**
 * The greatest common divisor of the first `count` values, also for decimals: 0.1 for 0.3 and 0.2. Ignores zeros and
 * missing values. A single value is returned as it is, with its sign.
 */
export function findGCD(values: readonly Value[], count = values.length): number | undefined {
  const [first, ...others] = values.slice(0, Math.max(1, count));
  return others.reduce<Value>((divisor, value) => gcd(value, divisor), first) ?? undefined;
}
