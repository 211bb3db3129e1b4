/** Distance of a strike from the price in percent; undefined while the price is unknown. */
export const getDistanceFromUnderlyingPrice = (strike = 0, underlyingPrice = 0): number | undefined =>
  underlyingPrice ? ((strike - underlyingPrice) / underlyingPrice) * 100 : undefined;
