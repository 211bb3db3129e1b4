/*
 * Derives the ways to close a position from the account's trading rights and the kind of
 * instrument.
 */
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAccountScopes } from '../../session/useAccountScopes';

/** How the user may close a position. */
export function useClosingWays(instrumentName: string) {
  const { trade } = useAccountScopes();
  const mayCloseByLimit = trade.read && trade.write;
  // A market close needs the same rights and also a future; perpetuals count as futures, options
  // don't.
  return { mayCloseByLimit, mayCloseByMarket: mayCloseByLimit && ZolvantTypes.isFutureInstrument(instrumentName) };
}
