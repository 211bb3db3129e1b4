/*
 * Pages through a user's trades and keeps the list current with the trade channel. The page
 * function turns each answer into rows and a cursor for the next request, moving on to historical
 * trades when the recent ones run out. `usePages` holds the rows, while `useHistoryChannel` starts
 * the loading and passes on reported trades. A page without `next` ends the list.
 */
import { Sorting } from '../../api-client/types/enums';
import type { UserTradeRecord } from '../../api-client/types/orders';
import { usePages } from '../../live/usePages';
import { useServices } from '../../startup/ServicesContext';
import type { InstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { getKindFromFilter } from './getKindFromFilter';
import { useHistoryChannel } from './useHistoryChannel';

const TRADES_PER_PAGE = 15;

type Cursor = { historical: boolean; count: number; end_id?: string };

/**
 * The user's trades in a currency, the newest first: recent ones, then historical ones, which the exchange stores
 * separately.
 */
export function useFilteredTradeHistory({ kind, currency }: Pick<InstrumentFilter, 'kind' | 'currency'>) {
  const { zolvantHistoryClient } = useServices();
  const requestKind = getKindFromFilter(kind);

  const history = usePages<UserTradeRecord, Cursor>(
    async (_client, asked = { historical: false, count: TRADES_PER_PAGE }) => {
      const { trades, has_more } = await zolvantHistoryClient.getUserTradesByCurrency({
        currency,
        sorting: Sorting.desc,
        kind: requestKind,
        ...asked,
      });
      // A page begins with the trade that its request names as `end_id`, the last one of the previous page
      const next = { ...asked, count: TRADES_PER_PAGE, end_id: trades.at(-1)?.trade_id ?? asked.end_id };
      // Of trades 40 to 26, the last is held back while more follow, as the next page lists it.
      const allButLast = trades.slice(0, -1);
      // An empty answer can't move the cursor, so even with `has_more` it leads on to the
      // historical trades or ends the list.
      if (has_more && trades.length > 0) return { rows: allButLast, next };
      if (asked.historical) return { rows: trades };

      const older = { ...next, historical: true };
      if (trades.length >= asked.count) return { rows: trades, next: older };
      // Five recent trades give four rows before the last, so the top-up asks for 11 of 15,
      // beginning with the fourth trade. With one trade or none, `end_id` is undefined.
      const end_id = allButLast.at(-1)?.trade_id;
      return {
        rows: trades,
        next: { ...older, count: TRADES_PER_PAGE - allButLast.length, end_id },
        isPartial: true,
      };
    },
    [zolvantHistoryClient, currency, requestKind],
    {
      failure: 'The trade history was not loaded',
      keyOf: ({ trade_id }) => trade_id,
      compare: (a, b) => b.timestamp - a.timestamp || (b.trade_seq ?? 0) - (a.trade_seq ?? 0),
      isPrivate: true,
    },
  );
  useHistoryChannel(`user.trades.${requestKind ?? 'any'}.${currency}.100ms`, history.add, history);
  return history;
}
