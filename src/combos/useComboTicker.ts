import { useState } from 'react';
import { useTicker } from '../live/useTicker';
import { type ComboTicker, transformTickerResponse } from '../model/combos/comboTicker';
import { emptyTicker } from './emptyTicker';

/**
 * The live figures of a combo, `emptyTicker` until they first arrive. Undefined without a name, as a closed combo has
 * none, and once the exchange stops reporting: old prices must not pass for live ones.
 */
export function useComboTicker(instrumentName: string): ComboTicker | undefined {
  const ticker = useTicker(instrumentName);
  const [hasReported, setHasReported] = useState(false);
  if (ticker && !hasReported) setHasReported(true);

  if (ticker) return transformTickerResponse(ticker);
  return instrumentName && !hasReported ? emptyTicker() : undefined;
}
