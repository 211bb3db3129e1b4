import { useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { Sorting } from '../../api-client/types/enums';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { useServices } from '../../startup/ServicesContext';

const RECENT_MS = 3 * 60 * 60 * 1000;

/** Whether the market has traded in the last three hours, so that its last price is still meaningful. */
export function useHasRecentTrades(instrumentName: string, lastPrice: number | undefined): boolean {
  const { zolvantHistoryClient } = useServices();
  const { value: lastTrade = 0, reload } = useLoaded(
    async () => {
      const { trades } = await zolvantHistoryClient.getLastTradesByInstrument({
        instrument_name: instrumentName,
        count: 1,
        include_old: true,
        sorting: Sorting.desc,
      });
      return trades[0]?.timestamp ?? 0;
    },
    [zolvantHistoryClient, instrumentName],
    { failure: 'The last trade was not loaded' },
  );

  // A trade at another price shows up in the ticker
  const [seen, setSeen] = useState({ price: lastPrice, time: 0 });
  if (seen.price !== lastPrice) {
    const isTrade = seen.price !== undefined && lastPrice !== undefined;
    setSeen({ price: lastPrice, time: isTrade ? exchangeNow() : seen.time });
  }

  const tradeTime = Math.max(lastTrade, seen.time);
  const [checkTime, setCheckTime] = useState(exchangeNow);
  const isRecent = checkTime - tradeTime < RECENT_MS;

  useIsomorphicEffect(() => void reload(), [reload]);
  useIsomorphicEffect(() => {
    if (!isRecent) return;
    // There may have been trades at the same price since
    const ask = () => void reload().then(() => setCheckTime(exchangeNow()));
    const timer = setTimeout(ask, tradeTime + RECENT_MS - exchangeNow());
    return () => clearTimeout(timer);
  }, [reload, isRecent, tradeTime]);

  return isRecent;
}
