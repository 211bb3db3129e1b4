import type { FullTicker } from '../markets/Tickers.ts';
import type { Service } from './Service.ts';

const orders: Record<string, (a: FullTicker, b: FullTicker) => number> = {
  gainers: (a, b) => (b.stats.price_change ?? 0) - (a.stats.price_change ?? 0),
  losers: (a, b) => (a.stats.price_change ?? 0) - (b.stats.price_change ?? 0),
  volume: (a, b) => (b.stats.volume_usd ?? 0) - (a.stats.volume_usd ?? 0),
};

/** Working out the figures of a whole chain takes a while. */
const MAX_INSTRUMENTS = 40;

/** "/v1/tickers" gives the most notable instruments of a kind, for the exchange's own web page and the app. */
export const landingPage: Service = (path, query, { markets }) => {
  if (path !== '/v1/tickers') return { error: 'not found' };
  return markets.instruments
    .all()
    .filter(({ kind }) => kind === query.get('instrument'))
    .slice(0, MAX_INSTRUMENTS)
    .map(({ instrument_name }) => markets.tickers.of(instrument_name))
    .sort(orders[query.get('order') ?? ''] ?? orders.volume)
    .slice(0, Number(query.get('limit') ?? 5));
};
