import { useEffect } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';

/**
 * Loads a history when it opens, then hands over what a channel reports. That goes on while another screen has the
 * focus: what the user trades there belongs to the history, too.
 */
export function useHistoryChannel<Record>(
  channel: string,
  onRecords: (records: Record[]) => void,
  refresh: () => Promise<boolean>,
): void {
  const client = useZolvantClient();
  // biome-ignore lint/correctness/useExhaustiveDependencies: `refresh` changes with what the list is about, as `onRecords` does
  useEffect(() => {
    void refresh();
    return client.subscribe<Record[] | null>(channel, ({ data }) => onRecords(data ?? []), {
      // the first page has what was reported before
      suppressFirstCache: true,
      onBack: refresh,
    });
  }, [client, channel, refresh]);
}
