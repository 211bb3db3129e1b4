import { useMemo } from 'react';
import type { PmeSimulationRecord } from '../../api-client/types/records.ts';
import type { ExpiryFilter } from '../../model/expirations/expiryFilter.ts';
import { toExpiryCode } from '../../model/instruments/expiryCodes.ts';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { useAppSelector } from '../../store/hooks';
import { crossCollateralEnabledSelector } from '../../store/selectors/userSelectors';
import type { PositionFilter } from '../PositionFilter';
import { usePortfolioMarginData } from './usePortfolioMarginData';

/** Where a risk vector holds the values of the worst and of the best case: in the middle of its 1st and 9th triple. */
const WORST = 1;
const BEST = 25;

export const getExpiryStringFromExpiration = (expiry: Exclude<ExpiryFilter, 'ALL'>): string =>
  expiry === 'PERPETUAL' ? expiry : toExpiryCode(expiry);

function getImpact(simulation: PmeSimulationRecord | undefined, { currency, kind, expiry }: PositionFilter) {
  const vectors = Object.entries(simulation?.initial_risk_vectors ?? {}).filter(([name]) => {
    const parts = ZolvantTypes.splitInstrument(name);
    if (parts?.currency !== currency || !(parts.isOption || parts.isFuture)) return false;
    if ((kind === 'OPTION' && !parts.isOption) || (kind === 'FUTURE' && !parts.isFuture)) return false;
    return expiry === 'ALL' || parts.expiration === getExpiryStringFromExpiration(expiry);
  });
  const sum = (place: number) => {
    const total = vectors.reduce((before, [, { standard }]) => before + (standard?.[place] ?? Number.NaN), 0);
    return simulation?.initial_risk_vectors && Number.isFinite(total) ? total : undefined;
  };
  return [sum(BEST), sum(WORST)] as const;
}

/** What the positions that pass a filter could gain and lose, [best, worst], in its currency; missing until known. */
export function usePortfolioImpact({ currency, kind, expiry }: PositionFilter) {
  const isCrossCollateralEnabled = useAppSelector(crossCollateralEnabledSelector);
  const simulation = usePortfolioMarginData({ currency, isCrossCollateralEnabled });
  return useMemo(() => getImpact(simulation, { currency, kind, expiry }), [simulation, currency, kind, expiry]);
}
