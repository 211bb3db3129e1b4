/*
 * Checks, with plain values and no rendering, that closing a sheet lets the next unseen trade come
 * up.
 */
import type { BrokerTrade } from '../BrokerTrade';
import { closeApproval, NO_APPROVALS, queueNewTrade } from './approvalQueue';

/**
 * The cast allows leaving out the rest; the nonce tells these trades apart.
 */
const trade = (nonce: string) => ({ nonce, timestamp: 1 }) as BrokerTrade;

test('after a decision the next trade opens a sheet, although another one still waits in the list', () => {
  const [decided, listed, next] = [trade('a'), trade('b'), trade('c')] as const;
  const shown = queueNewTrade(NO_APPROVALS, [decided, listed]);
  expect(shown.queue).toEqual([decided]);
  // The trade is gone from the list before its sheet has slid away
  const closed = closeApproval(queueNewTrade(shown, [listed]), decided);
  expect(queueNewTrade(closed, [listed]).queue).toEqual([]);
  // Closing set the count to 0, so one trade is enough to exceed it, and 'c' is unseen, unlike
  // 'b'.
  expect(queueNewTrade(closed, [next]).queue).toEqual([next]);
});
