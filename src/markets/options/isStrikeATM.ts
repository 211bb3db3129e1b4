type StrikePlace = {
  strike: number;
  /** All strikes of the expiry, ascending */
  strikes: readonly number[];
  /** How many strikes count on each side of the price */
  atm: number;
  /** 0 while unknown */
  underlyingPrice: number;
};

/**
 * Whether the strike is one of those nearest to the underlying price. One that equals the price lies above it, unless it
 * is the lowest of all.
 */
export function isStrikeATM({ strike, strikes, atm, underlyingPrice }: StrikePlace): boolean {
  const below = strikes[0] === underlyingPrice ? 1 : strikes.filter((other) => other < underlyingPrice).length;
  return strikes.slice(Math.max(below - atm, 0), below + atm).includes(strike);
}
