import { exchangeNow } from '../../../api-client/client/exchangeClock';

const DAY = 24 * 60 * 60 * 1000;

export type MoveOptions = {
  /** The strikes on both sides of the price; equal where it lies beyond all strikes */
  lowerStrike: number;
  upperStrike: number;
  /** Implied volatilities at these strikes, in percent a year */
  lowerStrikeVolatility: number;
  upperStrikeVolatility: number;
  /** ms since the epoch */
  expirationTimestamp: number;
  underlyingPrice: number;
};

/** One standard deviation of the price at expiry; 0 once expired. */
function calculateDeviation({
  lowerStrike,
  upperStrike,
  lowerStrikeVolatility,
  upperStrikeVolatility,
  expirationTimestamp,
  underlyingPrice,
}: MoveOptions): number {
  const gap = upperStrike - lowerStrike;
  const share = gap ? (underlyingPrice - lowerStrike) / gap : 0;
  const volatility = lowerStrikeVolatility + share * (upperStrikeVolatility - lowerStrikeVolatility);
  const days = Math.max(expirationTimestamp - exchangeNow(), 0) / DAY;
  return underlyingPrice * (volatility / 100) * Math.sqrt(days / 365);
}

// The expected move is the same in both directions

/** The expected move of the price upwards until expiry, in the price's own unit. */
export const calculateExpectedMoveUp = calculateDeviation;
/** The expected move of the price downwards until expiry, in the price's own unit. */
export const calculateExpectedMoveDown = calculateDeviation;
