import type { ExpiryKind } from '../model/expirations/expiryFilter';
import { useAppSelector } from '../store/hooks';
import { expirationsSelector, hasInstrumentsSelector } from '../store/selectors/inventorySelectors';

/**
 * Expiry codes of a currency, of a pair such as SOL_USDC, or of "any", earliest first. They are derived from the listed
 * instruments, so they change when an expiry passes or opens.
 */
export function useExpirations(
  currencyOrPair: string,
  kind: ExpiryKind,
): { expirations: string[]; isLoading: boolean } {
  const expirations = useAppSelector((state) => expirationsSelector(state, currencyOrPair, kind));
  const isLoading = !useAppSelector(hasInstrumentsSelector);
  return { expirations, isLoading };
}
