/*
 * Keeps a live list of broker requests that have ended. Loaded requests, reports from the channel
 * and expiries found by a timer all go into the same rows, where a request is identified by its
 * block trade id. Pending requests stay in those rows but are left out of the result, until a
 * report or the timer ends them.
 */
import { useMemo } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { BrokerTradeRecord } from '../../api-client/types/brokers';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { usePages } from '../../live/usePages';
import {
  BLOCK_TRADE_VALIDITY_TIME,
  getBlockTradeId,
  getTransformedBrokerTrade,
  type TransformedBrokerTrade,
} from '../../store/user/blockTrades';
import { filterTradeRequestsBySearchQuery } from './filterTradeRequestsBySearchQuery';

type Filter = {
  /** "ALL" or a currency */
  currencyFilter: string;
  searchQuery: string;
};

const isPending = ({ request_state }: TransformedBrokerTrade) => request_state === 'pending';

const getExpiry = ({ timestamp }: TransformedBrokerTrade) => timestamp + BLOCK_TRADE_VALIDITY_TIME;

/** The brokers' requests that have been decided or have expired, latest first. */
export function useBrokerRecentTrades({ currencyFilter, searchQuery }: Filter) {
  const client = useZolvantClient();
  const currency = currencyFilter === 'ALL' ? undefined : currencyFilter;
  // "ALL" gives `block_trade_confirmations.any`, and "BTC" gives `block_trade_confirmations.BTC`.
  const channel = `block_trade_confirmations.${currency ?? 'any'}`;

  // Pending requests are loaded, too, since the exchange may never report that they have expired
  const { rows, ...list } = usePages<TransformedBrokerTrade, never>(
    async ({ subscriptionManagers, getBlockTradeRequests }) => {
      // Subscribe first: a request that ends between the answer and the first report would be missed
      await subscriptionManagers.settled(channel);
      const requests = await getBlockTradeRequests({ currency, broker_code: 'any' });
      // Without a `next`, this is the only page.
      return { rows: requests.map(getTransformedBrokerTrade) };
    },
    [currency, channel],
    { failure: "The brokers' requests were not loaded", keyOf: getBlockTradeId, raisesReported: true, isPrivate: true },
  );
  const { add, refresh } = list;

  useIsomorphicEffect(() => {
    const onReport = ({ data }: { data: BrokerTradeRecord | null }) => {
      if (data) add([getTransformedBrokerTrade(data)]);
    };
    // Subscribing comes before `refresh`, since the loader waits for this channel to settle. After
    // an interruption the requests are loaded again, as reports may have been missed.
    const release = client.subscribe(channel, onReport, { suppressFirstCache: true, onResumed: () => void refresh() });
    void refresh();
    return release;
  }, [client, channel, add, refresh]);

  useIsomorphicEffect(() => {
    const waiting = rows.filter(isPending);
    if (waiting.length === 0) return;
    // Adds copies marked as expired, which replace the pending rows of the same id and move to the
    // top.
    const expire = () => {
      const expired = waiting.filter((trade) => getExpiry(trade) <= exchangeNow());
      add(expired.map((trade) => ({ ...trade, request_state: 'expired' })));
    };
    // Waits for the earliest expiry only. The changed rows then run this effect again, which sets
    // the timer for the next one. If the expiry has already passed, the delay is negative and the
    // timer fires at once.
    const timer = setTimeout(expire, Math.min(...waiting.map(getExpiry)) - exchangeNow());
    return () => clearTimeout(timer);
  }, [rows, add]);

  const shown = useMemo(() => {
    // Filtered here and not while loading, because the timer above needs the pending rows.
    const ended = rows.filter((trade) => !isPending(trade));
    const isSearched = searchQuery !== '' && ended.every(({ maker }) => maker);
    return isSearched ? filterTradeRequestsBySearchQuery(ended, searchQuery) : ended;
  }, [rows, searchQuery]);
  return { ...list, rows: shown };
}
