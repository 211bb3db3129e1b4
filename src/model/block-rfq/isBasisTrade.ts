/*
 * Recognises a spot trade against a stablecoin that is hedged with a future of about the same
 * size. Legs and directions are checked first, then the spot pair, and sizes last, once both are
 * in coins.
 */
import type { BlockRfqHedge } from '../../api-client/types/blockRfq.ts';
import type { Direction } from '../../api-client/types/instruments.ts';
import { getCurrencySettings } from '../currencies/currencySettings.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatDivide, floatMultiply } from '../numbers/decimalArithmetic.ts';

type Leg = { instrument_name: string; direction: Direction };

/** Whether the structure is a single spot leg, hedged by an opposite future of the same size within 5 %. */
export default function isBasisTrade(legs: readonly Leg[], hedge: BlockRfqHedge | undefined, amount: number): boolean {
  const [leg] = legs;
  if (!hedge || !leg || legs.length > 1 || leg.direction === hedge.direction) return false;
  const instrument = ZolvantTypes.getInstrumentData(leg.instrument_name);
  if (!instrument?.isSpot || !getCurrencySettings(instrument.quote_currency).isStableCoin) return false;
  const isInDollars = ZolvantTypes.isReversedFutureInstrument(hedge.instrument_name);
  // Dollars divided by the hedge's own price give coins: 500,000 at 50,000 are 10.
  const hedgeSize = isInDollars ? floatDivide(hedge.amount, hedge.price) : hedge.amount;
  // Both limits are excluded: for an amount of 10, a hedge of 10.4 passes and one of 10.5 doesn't.
  return hedgeSize > floatMultiply(amount, 0.95) && hedgeSize < floatMultiply(amount, 1.05);
}
