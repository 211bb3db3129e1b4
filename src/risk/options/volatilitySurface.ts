import type { TickerRecord } from '../../api-client/types/instruments';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { OptionType } from '../enums';
import {
  getExpiryTimestampFromInstrumentString,
  getOptionInstrumentStrike,
  getOptionType,
} from '../instruments/instrumentNames';
import { getExtent } from '../lines/getExtent';

/** Volatilities in percent. `z` has a row for each expiry in `y`, with a value for each delta bucket in `x`. */
export type VolatilitySurface = { x: number[]; y: number[]; z: number[][] };

type Ticker = Pick<TickerRecord, 'instrument_name' | 'mark_iv' | 'greeks'>;

/** One bucket for each hundredth of a call's delta. */
const BUCKETS = Array.from({ length: 100 }, (_, bucket) => bucket);

const expiryOf = ({ instrument_name }: Ticker) => getExpiryTimestampFromInstrumentString(instrument_name);
const strikeOf = ({ instrument_name }: Ticker) => getOptionInstrumentStrike(instrument_name);

/** Unique expiry times in milliseconds, earliest first. */
export const getAllExpirations = (tickers: readonly Ticker[]): number[] =>
  [...new Set(tickers.map(expiryOf))].sort((a, b) => a - b);

/** The tickers of an expiry, lowest strike first. */
export const getTickersByExpiry = <T extends Ticker>(expiry: number, tickers: readonly T[]): T[] =>
  tickers.filter((ticker) => expiryOf(ticker) === expiry).sort((a, b) => strikeOf(a) - strikeOf(b));

/** The delta bucket of a call; -1 for puts. */
function bucketOf({ instrument_name, greeks }: Ticker): number {
  if (getOptionType(instrument_name) === OptionType.PUT) return -1;
  return Math.min(99, Math.floor(floatMultiply(greeks?.delta ?? -1, 100)));
}

/** Interpolates empty buckets, which are 0, from their neighbours. Returns NaN everywhere if all are empty. */
function getInterpolatedLine(line: readonly number[]): number[] {
  const filled = line.flatMap((value, bucket) => (value === 0 ? [] : { bucket, value }));
  return line.map((_, bucket) => {
    const next = filled.find((entry) => entry.bucket >= bucket) ?? filled.at(-1);
    const last = filled.findLast((entry) => entry.bucket <= bucket) ?? filled[0];
    if (!last || !next) return Number.NaN;
    const share = last === next ? 0 : (bucket - last.bucket) / (next.bucket - last.bucket);
    return last.value + share * (next.value - last.value);
  });
}

export function getVolatilitySurface(tickers: readonly Ticker[]): VolatilitySurface {
  const y = getAllExpirations(tickers);
  const z = y.map((expiry) => {
    const line = BUCKETS.map(() => 0);
    for (const ticker of getTickersByExpiry(expiry, tickers)) {
      const bucket = bucketOf(ticker);
      if (bucket >= 0 && ticker.mark_iv) line[bucket] = ticker.mark_iv;
    }
    return getInterpolatedLine(line);
  });
  return { x: [...BUCKETS], y, z };
}

/** The lowest and highest value of a part of the surface, including `lastColumn` but not `endRow`. */
export function getSurfaceRange(
  z: readonly (readonly number[])[],
  firstColumn: number,
  lastColumn: number,
  firstRow: number,
  endRow: number,
): { min: number; max: number } {
  return getExtent(z.slice(firstRow, endRow).flatMap((row) => row.slice(firstColumn, lastColumn + 1)));
}
