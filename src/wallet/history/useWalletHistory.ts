import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import type { Page } from '../../api-client/methods/wallet';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { usePages } from '../../live/usePages';

type Options<Row> = {
  currency: string;
  /** The page size. */
  count: number;
  /** The channel's name without the currency. Each message carries one record. */
  kind: 'deposit' | 'withdrawal' | 'transfer';
  loadPage: (client: ZolvantClient, page: { currency: string; count: number; offset: number }) => Promise<Page<Row>>;
  failure: string;
  keyOf: (row: Row) => unknown;
  /** Sorts the rows by time, newest first. Without it, they keep the exchange's order. */
  createdAt?: (row: Row) => number;
};

/** A history of the wallet in pages, kept live by its channel. Each visit of the screen starts from the first page. */
export function useWalletHistory<Row extends { updated_timestamp: number }>({
  currency,
  count,
  kind,
  loadPage,
  failure,
  keyOf,
  createdAt,
}: Options<Row>) {
  const client = useZolvantClient();
  const channel = `${kind}.${currency.toLowerCase()}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each kind of history has one way to load
  const history = usePages<Row, number>(
    async (client, offset = 0) => {
      const { data } = await loadPage(client, { currency, count, offset });
      // Only an empty page marks the end: the exchange may return fewer records than requested
      return { rows: data, next: data.length ? offset + data.length : undefined };
    },
    [currency, count],
    {
      failure,
      keyOf,
      compare: createdAt && ((a, b) => createdAt(b) - createdAt(a) || 0),
      updatedAt: ({ updated_timestamp }) => updated_timestamp,
      // New records shift the others, so that a page may only repeat rows that are already listed
      skipsRepeats: true,
      isPrivate: true,
    },
  );
  const { add, refresh, catchUp } = history;

  useIsomorphicEffect(() => {
    void refresh();
    return client.subscribe<Row | null>(channel, ({ data }) => data && add([data]), {
      // The first page already includes the last message
      suppressFirstCache: true,
      onResumed: catchUp,
    });
  }, [client, channel, add, refresh, catchUp]);

  return history;
}
