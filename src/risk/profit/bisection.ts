const MAX_HALVINGS = 100;

/** Finds a zero of a function between two points where it has different signs. */
export function bisection(low: number, high: number, f: (x: number) => number, tolerance = 0.01): number {
  const signAtLow = Math.sign(f(low));
  if (Math.abs(f(low)) <= tolerance) return low;
  if (Math.abs(f(high)) <= tolerance) return high;
  let bracket = { low, high };
  let middle = low;
  for (let i = 0; i < MAX_HALVINGS && Math.abs(bracket.high - bracket.low) >= tolerance; i++) {
    middle = (bracket.low + bracket.high) / 2;
    bracket = Math.sign(f(middle)) === signAtLow ? { ...bracket, low: middle } : { ...bracket, high: middle };
  }
  return middle;
}
