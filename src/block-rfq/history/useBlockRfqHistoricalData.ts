import { useState } from 'react';
import type { BlockRfqPage } from '../../api-client/methods/blockTrades';
import type { BlockRfqRecord, PublicBlockRfqRecord } from '../../api-client/types/blockRfq';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { usePages } from '../../live/usePages';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import type { RfqCreator, RfqHistoryFilter } from './rfqFilters';
import { useBlockRfqHistory } from './useBlockRfqHistory';

type Options = {
  /** The user's past RFQs, or the exchange's public block trades */
  dataType: 'history' | 'recentTrades';
  selectedFilter?: RfqHistoryFilter;
};

const COUNT = 10;

/** Converts a public block trade to a filled RFQ, as its taker would see it. */
const toBlockRfqRecord = (trade: PublicBlockRfqRecord): BlockRfqRecord => ({
  ...trade,
  state: 'filled',
  makers: [],
  block_rfq_id: trade.id,
  role: 'taker',
  asks: [],
  bids: [],
  creation_timestamp: 0,
  expiration_timestamp: 0,
});

/**
 * A list of past RFQs with its filters. It checks for new ones whenever the screen regains the focus or the connection
 * returns.
 */
export function useBlockRfqHistoricalData({ dataType, selectedFilter = 'all' }: Options) {
  const isHistory = dataType === 'history';
  const isConnected = useAppSelector(isConnectedSelector);
  const [currency, setCurrency] = useState('ALL');
  const [creator, setCreator] = useState<RfqCreator>('showAll');
  const asked = currency === 'ALL' ? undefined : currency;
  const { blockRfqHistoryFetch, blockRfqHistorySubscribe } = useBlockRfqHistory({
    currency: asked,
    creator,
    tradedOnly: selectedFilter === 'traded',
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another `creator` reloads the list for every user
  const { rows, isLoading, status, catchUp, addNew, reset, loadMore } = usePages<BlockRfqRecord, string>(
    async (client, continuation) => {
      const page = { count: COUNT, continuation };
      const answer: BlockRfqPage<BlockRfqRecord> = isHistory
        ? await blockRfqHistoryFetch(page)
        : await client
            .getBlockRfqTrades({ ...page, currency: asked })
            .then(({ block_rfqs, ...rest }) => ({ ...rest, block_rfqs: block_rfqs.map(toBlockRfqRecord) }));
      return { rows: answer.block_rfqs, next: answer.continuation || undefined };
    },
    [isHistory, blockRfqHistoryFetch, asked, creator],
    {
      failure: 'The past RFQs were not loaded',
      keyOf: ({ block_rfq_id }) => block_rfq_id,
      skipsRepeats: true,
      isPrivate: isHistory,
    },
  );

  // The history's subscriptions report by themselves when the connection is back
  const isReachable = isHistory || isConnected;
  useIsomorphicEffect(() => {
    if (isReachable) void catchUp();
  }, [catchUp, isReachable]);
  useIsomorphicEffect(() => {
    if (!isHistory) return;
    return blockRfqHistorySubscribe((rfq) => {
      if (rfq.block_rfq_id) addNew([rfq]);
    }, catchUp);
  }, [isHistory, blockRfqHistorySubscribe, addNew, catchUp]);

  return {
    blockRfqs: rows,
    isLoading,
    status,
    currency,
    creator,
    setCurrency,
    setCreator,
    /** Loads the next page. */
    onScrollEndDrag: loadMore,
    onRefresh: () => {
      reset();
      return loadMore();
    },
  };
}
