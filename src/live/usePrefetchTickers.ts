import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import { TICKERS } from './useTickers';

/** ms. By then the rows have mounted and subscribed to their tickers themselves. */
const OPENING = 2000;

/** Subscribes to the tickers of rows that are about to mount, so that most have them from their first render. */
export function usePrefetchTickers(instrumentNames: readonly string[]): void {
  const client = useZolvantClient();
  const key = instrumentNames.join(' ');

  useIsomorphicEffect(() => {
    if (!key) return;
    const ends = key.split(' ').map((name) => client.subscribe(TICKERS.prefix + name, ignore));
    const end = () => {
      for (const unsubscribe of ends) unsubscribe();
    };
    const timer = setTimeout(end, OPENING);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [client, key]);
}

const ignore = () => {};
