/** The strikes right below and above a price, among ascending strikes. Beyond all of them, both are the nearest one. */
export function findBracketingStrikes(
  strikes: readonly number[],
  price: number,
): { lowerStrike: number; upperStrike: number } | undefined {
  const lower = strikes.findLast((strike) => strike <= price) ?? strikes[0];
  const upper = strikes.find((strike) => strike > price) ?? lower;
  if (lower === undefined || upper === undefined) return undefined;
  return { lowerStrike: lower, upperStrike: upper };
}
