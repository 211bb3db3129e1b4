type StrikePlace = {
  strike: number;
  /** All strikes of the expiry, ascending */
  strikes: readonly number[];
  /** How many strikes to include on each side of the price */
  atm: number;
  /** 0 while unknown */
  underlyingPrice: number;
};

/**
 * Whether the strike is among the `atm` nearest ones on either side of the underlying price. A strike that equals the
 * price counts as above it, unless it is the lowest of all.
 */
export function isStrikeATM({ strike, strikes, atm, underlyingPrice }: StrikePlace): boolean {
  const below = strikes[0] === underlyingPrice ? 1 : strikes.filter((other) => other < underlyingPrice).length;
  return strikes.slice(Math.max(below - atm, 0), below + atm).includes(strike);
}
