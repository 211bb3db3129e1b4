/**
 * Rounds to a number of decimals and turns -0 into 0.
 */
export function round(value: number, decimals: number): number {
  const rounded = Number(value.toFixed(decimals));
  return rounded === 0 ? 0 : rounded;
}
