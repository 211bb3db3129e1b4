/*
 * Turns an instrument's name into a lower-case price index name and looks up the lock under that
 * key in the platform state.
 */
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { usePlatformState } from './PlatformStateProvider';

const NEVER_LOCKED = 'sol_usd';

/** Whether the exchange has locked the instrument for trading. */
export function useCurrencyPairLocked(instrumentName: string): boolean {
  const state = usePlatformState();
  const parts = ZolvantTypes.splitInstrument(instrumentName);
  // A name that can't be split counts as unlocked.
  if (!parts) return false;
  // Without a currency pair the key is built against USD: BTC gives btc_usd.
  const priceIndex = (parts.currencyPair || `${parts.currency}_usd`).toLowerCase();
  return priceIndex !== NEVER_LOCKED && Boolean(state[priceIndex]);
}
