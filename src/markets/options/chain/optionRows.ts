/*
 * Turns a flat list of options into chain rows, either call and put paired by strike or single
 * options in strike order.
 */
import type { InstrumentRecord } from '../../../api-client/types/instruments';
import { compareNumber } from '../../../model/numbers/compareNumber';
import type { OptionPair, SortingOrder } from '../types';

/** One row for each strike. Options without a strike have none. */
export function pairByStrike(options: readonly InstrumentRecord[], order: SortingOrder): OptionPair[] {
  const pairs = new Map<number, OptionPair>();
  for (const option of options) {
    const { strike, option_type } = option;
    // Spreading the earlier entry keeps the other side of the pair; a second option of the same
    // strike and type replaces the first.
    if (strike && option_type) pairs.set(strike, { ...pairs.get(strike), [option_type]: option });
  }
  return [...pairs.values()].sort((a, b) => compareNumber(a.call?.strike ?? 0, b.call?.strike ?? 0, order));
}

/**
 * Sorts a copy, because sort works in place and the list belongs to the caller.
 */
export const sortByStrike = (options: readonly InstrumentRecord[], order: SortingOrder): InstrumentRecord[] =>
  [...options].sort((a, b) => compareNumber(a.strike ?? 0, b.strike ?? 0, order));
