/*
 * Picks the dollar profit of a shared result by the kind of its instrument.
 */
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { SharedResult } from './SharedResult';

export function getProfitInUsd(result: SharedResult): number | undefined {
  const { isLinear, isOption } = ZolvantTypes.splitInstrument(result.instrumentName) ?? {};
  // Comes before the option check, so linear options are converted by the index price too.
  if (isLinear) return result.totalProfitLoss * result.indexPrice;
  return isOption ? result.totalProfitLossUsd : result.totalProfitLoss * result.positionIndexPrice;
}
