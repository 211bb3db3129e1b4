/*
 * Turns a ticker, with greeks per unit of size, into the figures for a whole position.
 */
import type { Greeks, TickerRecord } from '../../api-client/types/instruments';

/** The live figures of an instrument, with greeks for the whole position. */
export type LiveTickerEntry = Pick<TickerRecord, 'index_price' | 'mark_price' | 'interest_value' | 'underlying_price'> &
  Partial<Greeks> & { delta: number };

const GREEKS = ['delta', 'gamma', 'vega', 'theta', 'rho'] as const;

export function toLiveTickerEntry(ticker: TickerRecord, size: number): LiveTickerEntry {
  const { index_price, mark_price, interest_value, underlying_price, greeks } = ticker;
  // Without greeks, delta is the size of an inverse contract in coins: 1000 at 50,000 gives 0.02.
  if (!greeks) return { index_price, mark_price, interest_value, delta: size / mark_price };
  const ofPosition = GREEKS.flatMap((name) => {
    const greek = greeks[name];
    // Left out and not set to 0, so that `composePositions` can fall back to the record's gamma,
    // theta or vega.
    return greek === undefined ? [] : [[name, greek * size]];
  });
  return { index_price, mark_price, interest_value, underlying_price, ...Object.fromEntries(ofPosition) };
}
