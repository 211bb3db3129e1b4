import { useMemo } from 'react';
import { useTickers } from '../../live/useTickers';
import type { ComboTickers } from '../../model/block-rfq/calculateBlock';
import { transformTickerResponse } from '../../model/combos/comboTicker';

/** The tickers of these instruments by name, as the sums over legs take them. */
export function useTransformedTickers(names: readonly string[], updateInterval = 1000): ComboTickers {
  const tickers = useTickers(names, { updateInterval });
  return useMemo(
    () => Object.fromEntries(Object.entries(tickers).map(([name, ticker]) => [name, transformTickerResponse(ticker)])),
    [tickers],
  );
}
