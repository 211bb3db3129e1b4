import { useMemo } from 'react';
import type { PmeSimulationRecord } from '../../api-client/types/records';
import type { ExpiryFilter } from '../../model/expirations/expiryFilter';
import { toExpiryCode } from '../../model/instruments/expiryCodes';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import { crossCollateralEnabledSelector } from '../../store/selectors/userSelectors';
import type { PositionFilter } from '../PositionFilter';
import { usePortfolioMarginData } from './usePortfolioMarginData';

/** The places of the two extreme cases in a risk vector: in the middle of its first and of its ninth triple. */
const EXTREMES = [1, 25];

export const getExpiryStringFromExpiration = (expiry: Exclude<ExpiryFilter, 'ALL'>): string =>
  expiry === 'PERPETUAL' ? expiry : toExpiryCode(expiry);

type Impact = [best: number | undefined, worst: number | undefined];

const UNKNOWN: Impact = [undefined, undefined];

function getImpact(simulation: PmeSimulationRecord | undefined, { currency, kind, expiry }: PositionFilter): Impact {
  if (!simulation?.initial_risk_vectors) return UNKNOWN;
  const vectors = Object.entries(simulation.initial_risk_vectors).filter(([name]) => {
    const parts = ZolvantTypes.splitInstrument(name);
    if (parts?.currency !== currency || !(parts.isOption || parts.isFuture)) return false;
    if ((kind === 'OPTION' && !parts.isOption) || (kind === 'FUTURE' && !parts.isFuture)) return false;
    return expiry === 'ALL' || parts.expiration === getExpiryStringFromExpiration(expiry);
  });
  const sums = EXTREMES.map((place) =>
    vectors.reduce((total, [, vector]) => total + (vector.standard?.[place] ?? Number.NaN), 0),
  );
  // Which of the two is the worst case depends on the side of the positions
  return sums.some(Number.isNaN) ? UNKNOWN : [Math.max(...sums), Math.min(...sums)];
}

/**
 * The best and the worst case for the positions that pass a filter, in its currency; undefined until they have loaded.
 */
export function usePortfolioImpact({ currency, kind, expiry }: PositionFilter) {
  const isCrossCollateralEnabled = useAppSelector(crossCollateralEnabledSelector);
  const simulation = usePortfolioMarginData({ currency, isCrossCollateralEnabled });
  return useMemo(() => getImpact(simulation, { currency, kind, expiry }), [simulation, currency, kind, expiry]);
}
