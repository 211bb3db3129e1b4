import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import { TICKERS } from './useTickers';

/** ms. By then the rows are there and follow their tickers themselves. */
const OPENING = 2000;

/** Has the exchange send the tickers of rows that are about to mount, so that most have them from their first render on. */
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
