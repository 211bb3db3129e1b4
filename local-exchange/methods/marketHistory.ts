/*
 * Supplies past trades and charts. No candles are stored: charts are computed on request from
 * functions that give a price or rate for a moment. `timesOf` lists evenly spaced moments for line
 * charts, while `candles` samples such a function several times in each interval. Times are in
 * milliseconds and stop at `markets.time.now()`, so no chart reaches into the future.
 */
import type { FundingChartRecord, LastTradesParams, TradesPage } from '../../src/api-client/methods/market.ts';
import type { PublicTradeRecord } from '../../src/api-client/types/orders.ts';
import type { Exchange } from '../Exchange.ts';
import { round } from '../markets/round.ts';
import type { MethodTable } from './MethodTable.ts';

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/**
 * Limits the candles of one request. A longer range loses its oldest part.
 */
const MAX_POINTS = 5000;

/** Length and interval of a chart, by the name that the app requests it with. */
const ranges: Record<string, [length: number, step: number]> = {
  '1h': [HOUR, MINUTE],
  '8h': [8 * HOUR, 10 * MINUTE],
  '24h': [DAY, 30 * MINUTE],
  '1d': [DAY, 30 * MINUTE],
  '2d': [2 * DAY, HOUR],
  '1m': [30 * DAY, 8 * HOUR],
  '1y': [365 * DAY, 2 * DAY],
};

/**
 * `resolution` is a number of minutes as text, or '1D' for a day.
 */
type ChartParams = { start_timestamp: number; end_timestamp: number; resolution?: string };

/** Past trades and chart data. */
export function marketHistoryMethods({ markets }: Exchange): MethodTable {
  /** Timestamps of a chart's points, on whole intervals up to now. */
  const timesOf = (length: string): number[] => {
    // Names that aren't in the table get a day in steps of half an hour.
    const [range, step] = ranges[length] ?? [DAY, 30 * MINUTE];
    // Rounding down keeps the points in place between requests: at 10:47, half-hour steps end at
    // 10:30, and move on only at 11:00.
    const last = Math.floor(markets.time.now() / step) * step;
    // One more than the number of steps, because both ends count: '24h' has 48 steps and so 49
    // points.
    return Array.from({ length: range / step + 1 }, (_, index) => last - range + index * step);
  };

  /** Candles from a price function, which is sampled at a few moments of each. */
  const candles = (
    { start_timestamp, end_timestamp, resolution = '60' }: ChartParams,
    priceAt: (time: number) => number,
  ) => {
    // Text that isn't a number, and '0', fall back to 60 minutes; fractions below 1 and negative
    // numbers become 1. The loop below relies on this, as it would never end with a step of zero.
    const minutes = resolution === '1D' ? 24 * 60 : Math.max(Number(resolution) || 60, 1);
    const step = minutes * MINUTE;
    const end = Math.min(end_timestamp, markets.time.now());
    // The start is rounded up to a whole step: hourly candles from 10:10 begin at 11:00.
    const first = Math.max(Math.ceil(start_timestamp / step) * step, end - MAX_POINTS * step);
    const found: [time: number, open: number, high: number, low: number, close: number][] = [];
    for (let time = first; time <= end; time += step) {
      // The last sample falls on the start of the next candle, so each one closes at the moment
      // when the next opens. High and low are those of the six samples, not of all prices in
      // between. The latest candle is still open, so its samples stop at the current time.
      const prices = [0, 0.2, 0.4, 0.6, 0.8, 1].map((part) =>
        priceAt(Math.min(time + part * step, markets.time.now())),
      );
      found.push([time, prices[0] ?? 0, Math.max(...prices), Math.min(...prices), prices.at(-1) ?? 0]);
    }
    return found;
  };

  /**
   * Returns trades of the last day only, unless `historical` or `include_old` is set, which includes the older ones.
   * Sorting "asc" returns a page in reverse order, oldest first.
   */
  const lastTrades = (params: LastTradesParams): TradesPage<PublicTradeRecord> => {
    const { instrument_name, count = 10, sorting, historical, include_old, end_seq } = params;
    // Without a lower bound, the page can reach back to the older trades.
    const from = historical || include_old ? undefined : markets.time.now() - DAY;
    const page = markets.tape.page(instrument_name, { count: Math.min(count, 1000), from, toSeq: end_seq });
    return sorting === 'asc' ? { ...page, trades: page.trades.reverse() } : page;
  };

  return {
    'public/get_last_trades_by_instrument': lastTrades,

    'public/get_funding_chart_data': (params: { instrument_name: string; length: string }): FundingChartRecord => {
      const record = markets.instruments.find(params.instrument_name);
      // These two describe the present. Each point below gets the rate of its own time instead.
      const { current_funding, funding_8h } = markets.prices.funding(record, markets.time.now());
      return {
        data: timesOf(params.length).map((timestamp) => ({
          timestamp,
          index_price: markets.indexes.price(record.price_index, timestamp),
          interest_8h: markets.prices.funding(record, timestamp).funding_8h,
        })),
        interest_8h: funding_8h,
        current_interest: current_funding,
      };
    },

    'public/get_tradingview_chart_data': (params: ChartParams & { instrument_name: string }) => {
      const points = candles(params, (time) => markets.prices.mark(params.instrument_name, time));
      // The candles have no volume of their own: each shows the same 24th of the ticker's figure,
      // so a volume of 240 gives 10 everywhere, whatever the resolution.
      const { volume } = markets.tickers.of(params.instrument_name).stats;
      // The answer consists of parallel lists, in which the same index belongs to the same candle.
      const column = (place: 0 | 1 | 2 | 3 | 4) => points.map((point) => point[place]);
      return {
        status: points.length ? 'ok' : 'no_data',
        ticks: column(0),
        open: column(1),
        high: column(2),
        low: column(3),
        close: column(4),
        volume: points.map(() => round(volume / 24, 4)),
      };
    },

    'public/get_index_chart_data': ({ index_name, range = '1d' }: { index_name: string; range?: string }) =>
      timesOf(range).map((time) => [time, markets.indexes.price(index_name, time)]),

    'public/get_volatility_index_data': ({ currency, ...params }: ChartParams & { currency: string }) => ({
      data: candles(params, (time) => round(markets.indexes.volatility(currency, time) * 100, 2)),
      continuation: null,
    }),

    'public/get_historical_volatility': ({ currency }: { currency: string }) =>
      timesOf('1m').map((time) => [time, round(markets.indexes.volatility(currency, time) * 95, 2)]),

    'public/get_trade_volumes': () => markets.dayStats.volumes(),
  };
}
