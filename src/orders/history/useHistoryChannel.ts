import { useEffect } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';

/**
 * Loads a history on mount, then passes on the records of a channel. It stays subscribed while another screen has the
 * focus, as what the user trades there belongs to the history, too. Loaded pages stay after a break.
 */
export function useHistoryChannel<Entry>(
  channel: string,
  onRecords: (records: Entry[]) => void,
  { refresh, catchUp }: Record<'refresh' | 'catchUp', () => Promise<boolean>>,
): void {
  const client = useZolvantClient();
  // biome-ignore lint/correctness/useExhaustiveDependencies: `refresh` and `catchUp` change with what the list is about, as `onRecords` does
  useEffect(() => {
    void refresh();
    return client.subscribe<Entry[] | null>(channel, ({ data }) => onRecords(data ?? []), {
      // The first page includes earlier reports
      suppressFirstCache: true,
      onResumed: catchUp,
    });
  }, [client, channel, refresh]);
}
