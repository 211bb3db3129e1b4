import { type BrokerTrade, getBlockTradeIdentifier } from '../BrokerTrade';

/** Which proposed trades have come up for approval by themselves, and which still have to. */
export type ApprovalQueue = {
  /** Identifiers of the trades that were queued, or were waiting when one was. None of them comes up again. */
  seen: ReadonlySet<string>;
  /**
   * How many trades were waiting for a decision when one was last queued; lower once some have gone, and 0 after a sheet
   * was closed. More trades than this mean a new one.
   */
  count: number;
  /** The first one is on screen. Each is a snapshot from its arrival, so that it doesn't change while it is read. */
  queue: readonly BrokerTrade[];
};

export const NO_APPROVALS: ApprovalQueue = { seen: new Set(), count: 0, queue: [] };

/** Queues the first new trade once more are waiting than before. Others that arrived with it stay in the list only. */
export function queueNewTrade({ seen, count, queue }: ApprovalQueue, trades: readonly BrokerTrade[]): ApprovalQueue {
  const ids = trades.map(getBlockTradeIdentifier);
  const waiting = queue.filter((trade) => ids.includes(getBlockTradeIdentifier(trade)));
  const next = trades.find((trade) => !seen.has(getBlockTradeIdentifier(trade)));
  if (trades.length <= count || !next) return { seen, count: Math.min(count, trades.length), queue: waiting };
  return { seen: new Set([...seen, ...ids]), count: trades.length, queue: [...waiting, next] };
}

/** After the trade's sheet was closed. Resetting the count lets the next new trade come up in any case. */
export const closeApproval = (approvals: ApprovalQueue, trade: BrokerTrade): ApprovalQueue => ({
  ...approvals,
  count: 0,
  queue: approvals.queue.filter((one) => one !== trade),
});
