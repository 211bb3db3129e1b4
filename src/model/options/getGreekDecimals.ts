/** Displayed decimals of vega, theta and rho: two, or four for small values, as in options on cheap coins. */
export function getGreekDecimals(value: number | undefined): number {
  const size = Math.abs(value ?? 0);
  return size > 0 && size < 0.01 ? 4 : 2;
}
