import type { TickerRecord } from '../api-client/types/instruments';
import { useLiveData } from './useLiveData';

export const TICKERS = { prefix: 'incremental_ticker.', read: (ticker: TickerRecord) => ticker };

/** The latest tickers by instrument, as far as they have arrived. They change at most every `updateInterval` ms. */
export function useTickers(
  instrumentNames: readonly string[],
  { updateInterval }: { updateInterval?: number } = {},
): Record<string, TickerRecord> {
  return useLiveData(TICKERS, instrumentNames, updateInterval);
}
