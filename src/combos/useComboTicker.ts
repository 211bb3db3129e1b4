import { useTicker } from '../live/useTicker';
import { type ComboTicker, transformTickerResponse } from '../model/combos/comboTicker';
import { emptyTicker } from './emptyTicker';

/**
 * The live figures of a combo. They are unknown until the first ticker arrives, without a name (a closed combo has
 * none), and once the exchange stops sending them: stale prices must not look live.
 */
export function useComboTicker(instrumentName: string): ComboTicker {
  const ticker = useTicker(instrumentName);
  return ticker ? transformTickerResponse(ticker) : emptyTicker();
}
