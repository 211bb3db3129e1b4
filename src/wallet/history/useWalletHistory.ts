import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import type { Page } from '../../api-client/methods/wallet.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { usePages } from '../../live/usePages';

type Options<Row> = {
  currency: string;
  /** How many records a page has. */
  count: number;
  /** The channel's name without the currency. It reports records one by one. */
  kind: 'deposit' | 'withdrawal' | 'transfer';
  loadPage: (client: ZolvantClient, page: { currency: string; count: number; offset: number }) => Promise<Page<Row>>;
  failure: string;
  keyOf: (row: Row) => unknown;
  /** Without it, the rows stand as the exchange lists them. */
  createdAt?: (row: Row) => number;
};

/** What went in or out, the newest first. Each visit of the screen begins with the first page again. */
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
      // Only an empty page is the end: the exchange may give fewer than it was asked for
      return { rows: data, next: data.length ? offset + data.length : undefined };
    },
    [currency, count],
    {
      failure,
      keyOf,
      compare: createdAt && ((a, b) => createdAt(b) - createdAt(a) || 0),
      updatedAt: ({ updated_timestamp }) => updated_timestamp,
      // New records push the others on, so that a page can begin with what is listed
      skipsRepeats: true,
      isPrivate: true,
    },
  );
  const { add, refresh, catchUp } = history;

  useIsomorphicEffect(() => {
    void refresh();
    return client.subscribe<Row | null>(channel, ({ data }) => data && add([data]), {
      // The first page has what was reported before
      suppressFirstCache: true,
      onResumed: catchUp,
    });
  }, [client, channel, add, refresh, catchUp]);

  return history;
}
