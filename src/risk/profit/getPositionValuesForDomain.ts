/*
 * Values one position over a range of index prices by sending it to the formula for its kind of
 * instrument. It first derives the remaining time and the carry implied by today's forward price,
 * which the option and dated future formulas use to turn an index price into a forward. Perpetuals
 * bypass the carry and scale with their current premium instead.
 */
import { type CurrencyType, type ImpliedVolatilityType, PositionType } from '../enums';
import { getForwardPrice, getPositionTimeToExpiryandImpliedR } from '../instruments/impliedRates';
import {
  getExpiryTimestampFromInstrumentString,
  getInstrumentType,
  getOptionInstrumentParts,
  PERPETUAL_EXPIRY,
} from '../instruments/instrumentNames';
import type { MarketDataByName } from '../records';
import { getFuturePnlForDomain, getLinearFuturePnl, getPerpPnlOverDomain } from './futurePnlLines';
import { getOptionPnlForDomain } from './getOptionPnlForDomain';
import type { InstrumentPnlLines, ReducedPosition } from './PnlLines';

/** Profits of a position at each index price. Throws if the instrument has no market data. */
export function getPositionValuesForDomain(
  domain: readonly number[],
  position: ReducedPosition,
  marketData: MarketDataByName,
  type: CurrencyType,
  volatilityMode: ImpliedVolatilityType,
  evaluationTime: number,
  isFromMarkPrice: boolean,
  now: number,
  linearMultiplier: number,
): InstrumentPnlLines {
  const { instrument } = position;
  const record = marketData[instrument];
  // `calculatePositionsPnl` filters such positions out beforehand; a direct caller has to do the
  // same.
  if (!record) throw new Error(`No market data of ${instrument}`);
  const { indexPrice, markPrice, underlyingPrice } = record;

  const kind = getInstrumentType(instrument);
  const expiry = getExpiryTimestampFromInstrumentString(instrument);
  // An option's mark price is its premium, not a price of the underlying, so it can't serve as the
  // forward. A future's mark price is the forward itself.
  const forwardPrice = kind === PositionType.Option ? underlyingPrice : markPrice;
  const { r, t } = getPositionTimeToExpiryandImpliedR(now, evaluationTime, expiry, indexPrice, forwardPrice);

  if (kind === PositionType.Option) {
    const { strike, direction } = getOptionInstrumentParts(instrument);
    return getOptionPnlForDomain(
      domain,
      type,
      r,
      t,
      position,
      strike,
      marketData,
      direction,
      volatilityMode,
      isFromMarkPrice,
    );
  }
  const isPerpetual = expiry === PERPETUAL_EXPIRY;
  if (kind === PositionType.LinearFuture) {
    // The forward of an index price of 1 is the premium factor at the evaluation time: 1.1 for an
    // index of 50000 and a mark of 55000, falling to 1 at expiry. For a perpetual, `undefined`
    // selects the default parameter, which keeps the current premium on both lines.
    const premiums = isPerpetual ? undefined : { today: getForwardPrice(1, r, t), atExpiry: 1 };
    return getLinearFuturePnl(domain, type, position, record, isFromMarkPrice, linearMultiplier, premiums);
  }
  // What remains is inverse. The dated contract takes the mark price only as a possible entry,
  // since `r` and `t` already carry its premium.
  return isPerpetual
    ? getPerpPnlOverDomain(domain, type, position, record, isFromMarkPrice)
    : getFuturePnlForDomain(domain, type, r, t, position, isFromMarkPrice, markPrice);
}
