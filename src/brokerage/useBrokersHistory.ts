import { useCallback, useEffect } from 'react';
import type { BrokerHistoryRecord } from '../api-client/types/brokers';
import { usePages } from '../live/usePages';
import type { LoadStatus } from '../store/LoadStatus';

const COUNT = 20;

type BrokersHistory = {
  history: readonly BrokerHistoryRecord[];
  isLoading: boolean;
  status: LoadStatus;
  refresh: () => void;
};

/** The complete history of the user's links to brokers. Loads on mount, and on `refresh`. */
export function useBrokersHistory(): BrokersHistory {
  const { rows, hasMore, isLoading, error, status, loadMore, reset } = usePages<BrokerHistoryRecord, string>(
    async (client, before) => {
      const { history = [], continuation } = await client.getBrokerHistory({ count: COUNT, continuation: before });
      return { rows: history, next: (history.length >= COUNT && continuation) || undefined };
    },
    [],
    {
      failure: 'The history of the brokers was not loaded',
      keyOf: ({ name, timestamp, state }) => `${timestamp} ${state} ${name}`,
      isPrivate: true,
    },
  );

  // Loads page after page, to the end
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page changes the rows
  useEffect(() => {
    if (hasMore && !error) void loadMore();
  }, [loadMore, hasMore, error, rows]);

  const refresh = useCallback(() => {
    reset();
    void loadMore();
  }, [reset, loadMore]);

  return { history: rows, isLoading: isLoading || (hasMore && !error), status, refresh };
}
