import type { TickerRecord } from '../api-client/types/instruments';
import { useTickers } from './useTickers';

/** The instrument's latest ticker. Undefined before the first one, and without a name. */
export function useTicker(
  instrumentName: string | null | undefined,
  options?: { updateInterval?: number },
): TickerRecord | undefined {
  const tickers = useTickers(instrumentName ? [instrumentName] : [], options);
  return instrumentName ? tickers[instrumentName] : undefined;
}
