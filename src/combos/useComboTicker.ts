import { useTicker } from '../live/useTicker';
import { type ComboTicker, transformTickerResponse } from '../model/combos/comboTicker';
import { emptyTicker } from './emptyTicker';

/**
 * The live figures of a combo. They are unknown until the first report, without a name, as a closed combo has none, and
 * once the exchange stops reporting: old prices must not pass for live ones.
 */
export function useComboTicker(instrumentName: string): ComboTicker {
  const ticker = useTicker(instrumentName);
  return ticker ? transformTickerResponse(ticker) : emptyTicker();
}
