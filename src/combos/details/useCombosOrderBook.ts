/*
 * Holds the latest order book of one instrument in React state while subscribed to its channel.
 */
import { useState } from 'react';
import type { OrderBookRecord } from '../../api-client/connection/OrderBook';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';

type Level = [price: number, amount: number];
type ComboBook = { bids: Level[]; asks: Level[] };

/**
 * One shared object, so setting it again on an empty book causes no further change of state.
 */
const EMPTY: ComboBook = { bids: [], asks: [] };

/** The live book of a combo, the best prices first; empty without a name. */
export function useCombosOrderBook(instrumentName: string): ComboBook {
  const client = useZolvantClient();
  const [book, setBook] = useState(EMPTY);

  useIsomorphicEffect(() => {
    // Removes the previous instrument's levels before the new book arrives.
    setBook(EMPTY);
    if (!instrumentName) return;
    // React calls the returned value as cleanup when the name changes or the component unmounts.
    return client.subscribe<OrderBookRecord>(
      `book.${instrumentName}.100ms`,
      ({ data }) => setBook({ bids: [...data.bids], asks: [...data.asks] }),
      { onLost: () => setBook(EMPTY) },
    );
  }, [client, instrumentName]);

  return book;
}
