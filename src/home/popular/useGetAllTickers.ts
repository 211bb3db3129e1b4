import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import type { PopularTickerRecord, TickersParams } from './getAllTickers';

const REFRESH_MS = 60_000;
const NONE: PopularTickerRecord[] = [];

/** Reloads the list once a minute while the screen has the focus. The old list stays until the answer arrives. */
export function useGetAllTickers(
  { order, instrument }: TickersParams,
  fetchTickers: (params: TickersParams) => Promise<PopularTickerRecord[]>,
) {
  const {
    value: tickers = NONE,
    status,
    reload,
  } = useLoaded(() => fetchTickers({ order, instrument }), [order, instrument, fetchTickers], {
    failure: 'The popular instruments were not loaded',
    belongsTo: [instrument],
  });

  useIsomorphicEffect(() => {
    void reload();
    const timer = setInterval(() => void reload(), REFRESH_MS);
    return () => clearInterval(timer);
  }, [reload]);

  return { tickers, status };
}
