/*
 * Collects the records by broker name in one pass, then sorts the records in each group and the
 * groups themselves.
 */
import type { BrokerHistoryRecord } from '../../api-client/types/brokers';

export type BrokerHistoryGroup = {
  broker_name: string;
  /** Empty when the records have none. */
  description: string;
  /** The newest first. */
  historyItems: BrokerHistoryRecord[];
  latestTimestamp: number;
};

/** One group for each broker, the one with the newest record first. */
export function getGroupedBrokerHistory(history: readonly BrokerHistoryRecord[]): BrokerHistoryGroup[] {
  const groups = new Map<string, BrokerHistoryGroup>();
  for (const record of history) {
    const { name, description, timestamp } = record;
    // The name is the key, so records without one would all end up in a group of no broker.
    if (!name) {
      console.warn('Broker history item missing broker name:', record);
      continue;
    }
    // The description is that of the broker's first record in the list; later ones don't change
    // it.
    const group = groups.get(name) ?? {
      broker_name: name,
      description: description ?? '',
      historyItems: [],
      latestTimestamp: 0,
    };
    group.historyItems.push(record);
    group.latestTimestamp = Math.max(group.latestTimestamp, timestamp);
    groups.set(name, group);
  }
  // Sorts in place, which leaves the caller's list alone because these arrays were made above.
  for (const { historyItems } of groups.values()) historyItems.sort((a, b) => b.timestamp - a.timestamp);
  return [...groups.values()].sort((a, b) => b.latestTimestamp - a.latestTimestamp);
}
