import { exchangeNow } from '../api-client/client/exchangeClock';

/** The progress of the exchange in estimating the settlement price for the next expiry of an index. */
export type ExpirationTicks = {
  is_estimated: boolean;
  /** The time left in the estimation. */
  seconds?: number;
  left_ticks?: number;
  total_ticks?: number;
};

/** Whether an instrument that expires at that time (ms) settles at the price that is being estimated now. */
export function isInSettlementWindow(expirationTimestamp: number, ticks: ExpirationTicks | undefined): boolean {
  if (ticks?.is_estimated !== true) return false;
  const { seconds = 0, left_ticks = 0, total_ticks = 0 } = ticks;
  const windowSeconds = left_ticks ? (seconds / left_ticks) * total_ticks : seconds;
  return (expirationTimestamp - exchangeNow()) / 1000 < windowSeconds;
}
