/*
 * Keeps the latest order book of one instrument in state and derives the rest from it on each
 * render. The subscription writes throttled updates into the state; the average prices for the
 * amount come from the asks for a buy and the bids for a sell, and each is then checked against
 * the mark price. Until a book arrives both prices are null and both checks false.
 */
import type { BookSide, OrderBookRecord } from '../../api-client/connection/OrderBook';
import { throttle } from '../../live/throttle';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useOwnedState } from '../../live/useOwnedState';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getAverageMarketOrderPrice, isValidMarketLimitOrder } from './marketPriceChecks';

const EMPTY_BOOK: { bids: BookSide; asks: BookSide } = { bids: new Map(), asks: new Map() };

type MarketOrder = {
  instrumentName: string;
  amount: number;
  markPrice: number | undefined;
  /** Whether the order book is needed */
  shouldSubscribe: boolean;
  /** ms */
  options?: { updateInterval?: number };
};

/** Whether a market order would execute near the mark price, and at which price, by the current order book. */
export function useIsValidMarketOrder({ instrumentName, amount, markPrice, shouldSubscribe, options }: MarketOrder) {
  const [book, { client, set }] = useOwnedState(EMPTY_BOOK, [instrumentName]);
  // Taken out as a number, so that a new options object on each render doesn't restart the
  // subscription.
  const updateInterval = options?.updateInterval;

  useIsomorphicEffect(() => {
    if (!instrumentName || !shouldSubscribe) return;
    const update = throttle(({ data }: { data: OrderBookRecord }) => set(data), updateInterval);
    const onLost = () => {
      // Cancelled first, as a delayed update could otherwise bring the lost book back after it was
      // emptied.
      update.cancel();
      set(EMPTY_BOOK);
    };
    const end = client.subscribe<OrderBookRecord>(`book.${instrumentName}.100ms`, update, { onLost });
    return () => {
      end();
      // Keeps a delayed update from writing after the subscription has ended.
      update.cancel();
    };
  }, [client, set, instrumentName, shouldSubscribe, updateInterval]);

  const isReversedFuture = !!ZolvantTypes.splitInstrument(instrumentName)?.isReversedFuture;
  const buyExecutionPrice = getAverageMarketOrderPrice(book.asks, amount, isReversedFuture);
  const sellExecutionPrice = getAverageMarketOrderPrice(book.bids, amount, isReversedFuture);
  // The average price stands in for both best prices, as the check reads just the one for its
  // direction. A mark price of 0 is refused here, since the check itself only refuses undefined.
  const isValid = (direction: 'buy' | 'sell', price: number | null) =>
    !!markPrice &&
    isValidMarketLimitOrder({
      markPrice,
      direction,
      instrumentName,
      bestBidPrice: price,
      bestAskPrice: price,
      orderType: 'market',
    });
  return {
    isValidBuyMarketOrder: isValid('buy', buyExecutionPrice),
    isValidSellMarketOrder: isValid('sell', sellExecutionPrice),
    buyExecutionPrice,
    sellExecutionPrice,
  };
}
