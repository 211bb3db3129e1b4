import { useState } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { TickerRecord } from '../../api-client/types/instruments';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import type { ExpirationTicks } from '../isInSettlementWindow';

type LiveFigures = {
  /** By instrument name. */
  tickers: Record<string, TickerRecord>;
  /** By index name. */
  expirationTicks: Record<string, ExpirationTicks>;
};

const FIRST_WAIT_MS = 500;
const WAIT_MS = 5000;

const TICKER = 'incremental_ticker.';
const SETTLEMENT = 'estimated_expiration_price.';
/** Only these have options and futures that settle in coins. */
const SETTLING_INDEXES = ['btc_usd', 'eth_usd'];

const NONE: LiveFigures = { tickers: {}, expirationTicks: {} };

/**
 * The latest tickers and settlement estimates for some positions, while the screen has the focus. They update at most
 * every five seconds, but already half a second after the screen gets the focus or the connection comes back. The last
 * ones stay while the connection is down, as the figures in the positions' records are older.
 */
export function useLiveFigures(instrumentNames: readonly string[]): LiveFigures {
  const client = useZolvantClient();
  // A sheet starts with the figures of its card
  const [published, setPublished] = useState(() => {
    const known = instrumentNames.flatMap((name) => {
      const ticker = client.latest<TickerRecord>(TICKER + name);
      return ticker ? [[name, ticker] as const] : [];
    });
    return { client, figures: { ...NONE, tickers: Object.fromEntries(known) } };
  });
  const key = [...instrumentNames].sort().join(' ');

  useIsomorphicEffect(() => {
    if (!key) return;
    const names = key.split(' ');
    const latest: LiveFigures = { tickers: {}, expirationTicks: {} };
    let timer: ReturnType<typeof setTimeout> | undefined;
    let wait = FIRST_WAIT_MS;

    const publish = () => {
      timer = undefined;
      setPublished((before) => {
        const { tickers, expirationTicks } = before.client === client ? before.figures : NONE;
        const known = Object.entries({ ...tickers, ...latest.tickers }).filter(([name]) => names.includes(name));
        const figures = {
          tickers: Object.fromEntries(known),
          expirationTicks: { ...expirationTicks, ...latest.expirationTicks },
        };
        return { client, figures };
      });
    };
    const publishSoon = () => {
      if (timer) return;
      timer = setTimeout(publish, wait);
      wait = WAIT_MS;
    };
    const restartTimer = () => {
      clearTimeout(timer);
      timer = undefined;
      wait = FIRST_WAIT_MS;
    };

    const onTicker = ({ channel, data }: { channel: string; data?: TickerRecord | null }) => {
      if (!data) return;
      latest.tickers[channel.slice(TICKER.length)] = data;
      publishSoon();
    };
    const onSettlement = ({ channel, data }: { channel: string; data?: ExpirationTicks | null }) => {
      if (!data) return;
      latest.expirationTicks[channel.slice(SETTLEMENT.length)] = data;
      if (data.is_estimated) publishSoon();
    };
    for (const name of names) client.subscribe<TickerRecord>(TICKER + name, onTicker, { onLost: restartTimer });
    for (const index of SETTLING_INDEXES) client.subscribe<ExpirationTicks>(SETTLEMENT + index, onSettlement);
    return () => {
      clearTimeout(timer);
      for (const name of names) client.unsubscribe<TickerRecord>(TICKER + name, onTicker);
      for (const index of SETTLING_INDEXES) client.unsubscribe<ExpirationTicks>(SETTLEMENT + index, onSettlement);
    };
  }, [client, key]);

  return published.client === client ? published.figures : NONE;
}
