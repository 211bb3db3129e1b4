import type { PositionFilter } from '../PositionFilter';
import { usePositionsCountByKind } from '../usePositionsCountByKind';

/** The kind of summary that a filter leads to, and whether there is one: it needs a single currency and a position. */
export function usePositionSummaryDisplayState({ currency, kind, expiry }: PositionFilter) {
  const { futuresCount, optionsCount } = usePositionsCountByKind({ currency, expiry });
  const counts = { ALL: futuresCount + optionsCount, FUTURE: futuresCount, OPTION: optionsCount };
  const count = kind in counts ? counts[kind as keyof typeof counts] : 0;
  const isAnyExpiry = expiry === 'ALL';
  return {
    isSummaryAvailable: currency !== 'ALL' && count > 0,
    isTotalSummary: kind === 'ALL' && isAnyExpiry,
    isOptionsTotalSummary: kind === 'OPTION' && isAnyExpiry,
    isFuturesTotalSummary: kind === 'FUTURE' && isAnyExpiry,
    isExpiryTotalSummary: kind === 'ALL' && !isAnyExpiry,
    isExpirySummary: kind !== 'ALL' && !isAnyExpiry,
  };
}

export type SummaryKind = Omit<ReturnType<typeof usePositionSummaryDisplayState>, 'isSummaryAvailable'>;
