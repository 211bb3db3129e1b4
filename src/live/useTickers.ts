import type { TickerRecord } from '../api-client/types/instruments.ts';
import { useLiveData } from './useLiveData';

export const TICKERS = { prefix: 'incremental_ticker.', read: (ticker: TickerRecord) => ticker };

/** The latest ticker of each instrument that has reported. `updateInterval` (ms) is how often they may change. */
export function useTickers(
  instrumentNames: readonly string[],
  { updateInterval }: { updateInterval?: number } = {},
): Record<string, TickerRecord> {
  return useLiveData(TICKERS, instrumentNames, updateInterval);
}
