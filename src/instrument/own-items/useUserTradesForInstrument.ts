/*
 * Keeps the latest trades of one instrument, merged from pages and live reports. usePages holds
 * the rows: a refresh asks for recent trades and, if they fall short, for historical ones, while
 * the subscription adds new trades in between. The result is cut to the requested count.
 */
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { Sorting } from '../../api-client/types/enums';
import type { UserTradeRecord } from '../../api-client/types/orders';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { usePages } from '../../live/usePages';
import { useServices } from '../../startup/ServicesContext';

/**
 * Where to look and how many trades are still missing; both go into the request as they are.
 */
type Cursor = { historical: boolean; count: number };

/** The user's latest trades in an instrument, the newest first; new ones join while the screen has the focus. */
export function useUserTradesForInstrument(instrumentName: string, count = 20) {
  const { zolvantHistoryClient } = useServices();

  const { rows, hasMore, status, refresh, add } = usePages<UserTradeRecord, Cursor>(
    async (_client, asked = { historical: false, count }) => {
      const { trades, has_more } = await zolvantHistoryClient.getUserTradesByInstrument({
        instrument_name: instrumentName,
        sorting: Sorting.desc,
        ...asked,
      });
      // If 8 of 20 trades came, 12 are left to ask for. After a full page this is 0, which is no
      // valid request to follow up with, so such a page counts as finished.
      const older = { historical: true, count: asked.count - trades.length };
      // Another screen lists the rest: here it only matters whether there is more
      if (has_more || (!asked.historical && older.count <= 0)) return { rows: trades, next: older };
      // A short recent page is marked as partial, so that the historical part follows without the
      // user asking. A historical page without has_more has no next one, which ends the list.
      return asked.historical ? { rows: trades } : { rows: trades, next: older, isPartial: true };
    },
    [zolvantHistoryClient, instrumentName, count],
    {
      failure: "The user's trades were not loaded",
      // The same trade can come from a page and from the subscription; its id makes it one row.
      keyOf: ({ trade_id }) => trade_id,
      // Trades with the same timestamp are ordered by trade_seq, the higher one first.
      compare: (a, b) => b.timestamp - a.timestamp || (b.trade_seq ?? 0) - (a.trade_seq ?? 0),
      isPrivate: true,
    },
  );
  useIsomorphicEffect(() => void refresh(), [refresh]);

  const client = useZolvantClient();
  // Returns what subscribe gives, so that React ends the subscription on unmount or before one for
  // another instrument. Trades made during an interruption are not in the reports, hence the
  // refresh on resuming.
  useIsomorphicEffect(
    () =>
      client.subscribe<UserTradeRecord[] | null>(`user.trades.${instrumentName}.100ms`, ({ data }) => add(data ?? []), {
        onResumed: refresh,
      }),
    [client, instrumentName, add, refresh],
  );

  // Live trades can make rows longer than count. The surplus is cut here, but it proves that there
  // is more, even if the server said otherwise.
  return {
    trades: rows.slice(0, count),
    hasMore: hasMore || rows.length > count,
    status,
    getTrades: refresh,
  };
}
