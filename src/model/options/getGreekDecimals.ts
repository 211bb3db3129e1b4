/** How many decimals vega, theta and rho show. With the usual two, those of a cheap coin's options would all be 0. */
export function getGreekDecimals(value: number | undefined): number {
  const size = Math.abs(value ?? 0);
  return size > 0 && size < 0.01 ? 4 : 2;
}
