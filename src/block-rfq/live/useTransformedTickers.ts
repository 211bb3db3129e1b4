import { useMemo } from 'react';
import { useTickers } from '../../live/useTickers';
import { type ComboTickers, transformTickerResponse } from '../../model/combos/comboTicker';

/** Live tickers by instrument name, in the form that `calculateBlock` takes. */
export function useTransformedTickers(names: readonly string[], updateInterval = 1000): ComboTickers {
  const tickers = useTickers(names, { updateInterval });
  return useMemo(
    () => Object.fromEntries(Object.entries(tickers).map(([name, ticker]) => [name, transformTickerResponse(ticker)])),
    [tickers],
  );
}
