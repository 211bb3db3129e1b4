import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { Sorting } from '../api-client/types/enums';
import type { PublicTradeRecord } from '../api-client/types/orders';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { usePages } from '../live/usePages';
import { useServices } from '../startup/ServicesContext';

type LastTradesOptions = {
  /** How many trades a page has. */
  count: number;
  instrumentName: string;
  sorting?: Sorting;
};

/** After this many new trades, the list starts again with its first page, as a longer one takes longer to update. */
const MOST_NEW_TRADES = 5000;

type Cursor = { historical: boolean; end_seq?: number; count: number };

/**
 * The market's trades in an instrument, the newest first. The exchange keeps recent and older ones apart: once the
 * recent ones run out, the older ones fill the page. New trades join the list while the screen has the focus.
 */
export function useLastTrades({ count, instrumentName, sorting = Sorting.desc }: LastTradesOptions) {
  const { zolvantHistoryClient } = useServices();

  const { rows, loadMore, refresh, add, ...list } = usePages<PublicTradeRecord, Cursor>(
    async (_client, asked = { historical: false, count }) => {
      const { trades, has_more } = await zolvantHistoryClient.getLastTradesByInstrument({
        instrument_name: instrumentName,
        sorting,
        ...asked,
      });
      const last = trades.at(-1);
      const next = { ...asked, count, end_seq: last ? last.trade_seq - 1 : asked.end_seq };
      if (has_more) return { rows: trades, next };
      if (asked.historical || next.end_seq === undefined) return { rows: trades };

      const older = { ...next, historical: true };
      const missing = asked.count - trades.length;
      return missing > 0
        ? { rows: trades, next: { ...older, count: missing }, isPartial: true }
        : { rows: trades, next: older };
    },
    [zolvantHistoryClient, instrumentName, sorting, count],
    {
      failure: 'The trades were not loaded',
      keyOf: ({ trade_id }) => trade_id,
      compare: (a, b) => b.trade_seq - a.trade_seq,
    },
  );

  const client = useZolvantClient();
  useIsomorphicEffect(() => {
    let added = 0;
    const onTrades = ({ data }: { data: PublicTradeRecord[] | null }) => {
      const trades = data ?? [];
      add(trades);
      added += trades.length;
      if (added < MOST_NEW_TRADES) return;
      added = 0;
      void refresh();
    };
    return client.subscribe(`trades.${instrumentName}.100ms`, onTrades, {
      // the first page has what was reported before
      suppressFirstCache: true,
      onResumed: refresh,
    });
  }, [client, instrumentName, add, refresh]);

  return { ...list, trades: rows, loadTrades: loadMore, refresh };
}
