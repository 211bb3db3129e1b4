import type { ExpiryKind } from '../model/expirations/expiryFilter.ts';
import { useAppSelector } from '../store/hooks';
import { expirationsSelector, hasInstrumentsSelector } from '../store/selectors/inventorySelectors';

/**
 * The listed expiry codes of a currency, of a pair such as SOL_USDC, or of "any", the earliest first. The instruments
 * tell them, so that one which passes or opens does so here, too.
 */
export function useExpirations(
  currencyOrPair: string,
  kind: ExpiryKind,
): { expirations: string[]; isLoading: boolean } {
  const expirations = useAppSelector((state) => expirationsSelector(state, currencyOrPair, kind));
  const isLoading = !useAppSelector(hasInstrumentsSelector);
  return { expirations, isLoading };
}
