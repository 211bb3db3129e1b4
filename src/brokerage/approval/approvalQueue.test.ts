import type { BrokerTrade } from '../BrokerTrade';
import { closeApproval, NO_APPROVALS, queueNewTrade } from './approvalQueue';

const trade = (nonce: string) => ({ nonce, timestamp: 1 }) as BrokerTrade;

test('the next trade comes up after one was decided, though another one still waited in the list', () => {
  const [decided, listed, next] = [trade('a'), trade('b'), trade('c')] as const;
  const shown = queueNewTrade(NO_APPROVALS, [decided, listed]);
  expect(shown.queue).toEqual([decided]);
  // It leaves the trades before its sheet has slid away
  const closed = closeApproval(queueNewTrade(shown, [listed]), decided);
  expect(queueNewTrade(closed, [listed]).queue).toEqual([]);
  expect(queueNewTrade(closed, [next]).queue).toEqual([next]);
});
