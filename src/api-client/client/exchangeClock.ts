import type { ZolvantClient } from './ZolvantClient.ts';

/** Smaller differences between the two clocks are ignored. */
const TOLERANCE_MS = 2_000;

let aheadMs: number | undefined;
const listeners = new Set<() => void>();

/** How far the exchange's clock is ahead of the phone's. Undefined until it has been read. */
export const exchangeAheadMs = (): number | undefined => aheadMs;

/** Calls back after each reading of the exchange's clock. Returns a function that stops it. */
export function onExchangeClockRead(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Current time by the exchange's clock. Use it for all expiries, as the phone's clock may be minutes off. */
export const exchangeNow = (): number => Date.now() + (aheadMs ?? 0);

/** Reads the exchange's clock, to which `exchangeNow` then adjusts. */
export async function readExchangeClock(client: Pick<ZolvantClient, 'getTime'>): Promise<void> {
  const sentAt = Date.now();
  const time = await client.getTime();
  if (!time) return;
  const halfWayMs = (Date.now() - sentAt) / 2;
  const differenceMs = Math.round(time - sentAt - halfWayMs);
  aheadMs = Math.abs(differenceMs) > TOLERANCE_MS + halfWayMs ? differenceMs : 0;
  for (const listener of listeners) listener();
}
