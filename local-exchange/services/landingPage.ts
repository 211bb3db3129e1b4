import type { FullTicker } from '../markets/Tickers.ts';
import type { Service } from './Service.ts';

const orders: Record<string, (a: FullTicker, b: FullTicker) => number> = {
  gainers: (a, b) => (b.stats.price_change ?? 0) - (a.stats.price_change ?? 0),
  losers: (a, b) => (a.stats.price_change ?? 0) - (b.stats.price_change ?? 0),
  volume: (a, b) => (b.stats.volume_usd ?? 0) - (a.stats.volume_usd ?? 0),
};

/** Limits the tickers to calculate, since a whole option chain would be slow. */
const MAX_INSTRUMENTS = 40;

/** "/v1/tickers" returns the top gainers, losers or most traded instruments of a kind. */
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
