import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { usePages } from '../../live/usePages';
import { useAppSelector } from '../../store/hooks';
import { isUserConnectedSelector } from '../../store/selectors/inventorySelectors';
import { getTransformedBrokerTrade, type TransformedBrokerTrade } from '../../store/user/blockTrades';
import { isBlockTradeRequest } from '../cards/isBlockTradeRequest';

type Options = {
  /** "ALL" or a currency */
  currency: string;
  /** How many block trades a page has, with or without a broker. */
  count?: number;
};

/**
 * The executed block trades that brokers proposed. It checks for new ones whenever the screen regains the focus or the
 * connection returns.
 */
export function useBrokerageHistory({ currency, count = 20 }: Options) {
  const asked = currency.toUpperCase() === 'ALL' ? undefined : currency.toUpperCase();

  const { rows, loadMore, ...list } = usePages<TransformedBrokerTrade, string | number>(
    async (client, startId) => {
      const page = { broker_code: 'any', count, start_id: startId, currency: asked };
      const trades = await client.getBlockTrades(page);
      return {
        rows: trades.filter(isBlockTradeRequest).map(getTransformedBrokerTrade),
        next: trades.length >= count ? trades.at(-1)?.id : undefined,
      };
    },
    [asked, count],
    {
      failure: "The brokers' past trades were not loaded",
      keyOf: ({ id }) => id,
      // A page may only have trades without a broker: the next one then follows at once
      skipsRepeats: true,
      isPrivate: true,
    },
  );
  const { catchUp } = list;
  const isConnected = useAppSelector(isUserConnectedSelector);
  useIsomorphicEffect(() => {
    if (isConnected) void catchUp();
  }, [isConnected, catchUp]);

  return { ...list, history: rows, fetchBrokerageHistory: loadMore };
}
