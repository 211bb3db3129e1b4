import type { ZolvantClient } from './ZolvantClient.ts';

/** Smaller differences between the two clocks are ignored. */
const TOLERANCE_MS = 2_000;

/** A moment by the phone's clock, which can be changed, and by `performance.now()`, which may only stand still. */
export type Moment = { now: number; runningMs: number };

/** When the exchange was asked for its time, and how far that was ahead of the phone's. */
export type ClockReading = Moment & { aheadMs: number };

let latest: ClockReading | undefined;
const listeners = new Set<() => void>();

/** Undefined until the exchange's clock has been read. */
export const latestClockReading = (): ClockReading | undefined => latest;

/** Calls back after each reading of the exchange's clock. Returns a function that stops it. */
export function onExchangeClockRead(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Current time by the exchange's clock. Use it for all expiries, as the phone's clock may be minutes off. */
export const exchangeNow = (): number => Date.now() + (latest?.aheadMs ?? 0);

/** Reads the exchange's clock, to which `exchangeNow` then adjusts. */
export async function readExchangeClock(client: Pick<ZolvantClient, 'getTime'>): Promise<void> {
  const sent: Moment = { now: Date.now(), runningMs: performance.now() };
  const time = await client.getTime();
  if (!time) return;
  const halfWayMs = (Date.now() - sent.now) / 2;
  const differenceMs = Math.round(time - sent.now - halfWayMs);
  const aheadMs = Math.abs(differenceMs) > TOLERANCE_MS + halfWayMs ? differenceMs : 0;
  latest = { ...sent, aheadMs };
  for (const listener of listeners) listener();
}
