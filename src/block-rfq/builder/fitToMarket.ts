/*
 * Refits a state to the instruments listed now: expired legs are repaired first, then the hedge is
 * checked against the resulting legs.
 */
import type { BlockRfqBuilderLeg } from '../../model/block-rfq/builderRecords';
import { getExpiries } from '../../model/block-rfq/instrumentTree';
import type { BuilderMarket, BuilderState } from './BuilderState';
import { fitHedgeToLegs } from './changeHedge';
import { getValidLeg } from './getValidLeg';

/** Drops the choices of legs that have expired meanwhile, and fits the hedge to the legs. */
export function fitToMarket(state: BuilderState, market: BuilderMarket): BuilderState {
  const { instruments } = market;
  // A leg without a chosen expiry doesn't count as expired.
  const hasExpired = ({ productType, expiry, ...leg }: BlockRfqBuilderLeg) =>
    productType !== 'spot' && !!expiry && !getExpiries({ instruments, productType, ...leg }).includes(expiry);
  if (!state.legs.some(hasExpired)) return fitHedgeToLegs(state, market);
  // getValidLeg drops the price, so legs that are still listed bypass it and keep theirs.
  const legs = state.legs.map((leg) => (hasExpired(leg) ? getValidLeg({ instruments, ...leg }) : leg));
  return fitHedgeToLegs({ ...state, legs }, market);
}
