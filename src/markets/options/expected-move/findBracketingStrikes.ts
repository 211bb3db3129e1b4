/** The neighbours of a price among ascending strikes. A price beyond all of them has the last one on both sides. */
export function findBracketingStrikes(
  strikes: readonly number[],
  price: number,
): { lowerStrike: number; upperStrike: number } | undefined {
  const lower = strikes.findLast((strike) => strike <= price) ?? strikes[0];
  const upper = strikes.find((strike) => strike > price) ?? lower;
  if (lower === undefined || upper === undefined) return undefined;
  return { lowerStrike: lower, upperStrike: upper };
}
