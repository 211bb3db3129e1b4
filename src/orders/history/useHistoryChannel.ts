import { useEffect } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';

/**
 * Loads a history when it opens, then hands over what a channel reports. That goes on while another screen has the
 * focus: what the user trades there belongs to the history, too. After a break, the pages that are there stay.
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
      // the first page has what was reported before
      suppressFirstCache: true,
      onResumed: catchUp,
    });
  }, [client, channel, refresh]);
}
