import type { ZolvantClient } from './ZolvantClient.ts';

/** The phone's clock may differ by this much. */
const TOLERANCE_MS = 2_000;

let aheadMs = 0;

/** By the exchange's clock, which alone says what has expired. The phone's may be minutes off. */
export const exchangeNow = (): number => Date.now() + aheadMs;

/** Compares both clocks. */
export async function readExchangeClock(client: Pick<ZolvantClient, 'getTime'>): Promise<void> {
  const sentAt = Date.now();
  const time = await client.getTime();
  if (!time) return;
  const halfWayMs = (Date.now() - sentAt) / 2;
  const differenceMs = Math.round(time - sentAt - halfWayMs);
  aheadMs = Math.abs(differenceMs) > TOLERANCE_MS + halfWayMs ? differenceMs : 0;
}
