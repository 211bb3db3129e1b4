import type { LinkedBrokerRecord } from '../../src/api-client/types/brokers.ts';
import type { Account } from '../accounts/Account.ts';

/** Adds the state of a link between user and broker to the user's broker history. */
export function logBrokerLink(
  { main: { brokerHistory } }: Account,
  { name, description, state }: Pick<LinkedBrokerRecord, 'name' | 'description' | 'state'>,
  timestamp: number,
): void {
  brokerHistory.push({ name, description, state, timestamp });
  brokerHistory.sort((a, b) => b.timestamp - a.timestamp);
}
