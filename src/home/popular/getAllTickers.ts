/*
 * Requests the landing page's tickers for one order and one kind, and turns the raw records into
 * typed ones. fetchList gets the address together with the limit, the reader for a single record
 * and the name as its id.
 */
import type { Kind } from '../../api-client/types/enums';
import { fetchList } from '../fetchList';

export const SortOrder = { gainers: 'gainers', volume: 'volume', losers: 'losers' } as const;
export type SortOrder = (typeof SortOrder)[keyof typeof SortOrder];

export type TickersParams = { order: SortOrder; instrument: typeof Kind.future | typeof Kind.option };

/**
 * Figures of the last 24 hours; `price_change` is in percent. Figures that the service doesn't provide are undefined.
 */
export type PopularTickerRecord = {
  instrument_name: string;
  last_price?: number;
  index_price?: number;
  stats: { volume?: number; volume_usd?: number; price_change?: number };
};

const LIMIT = 5;

/**
 * Keeps finite numbers only: 12.5 stays, while "12.5", null and NaN become undefined. Consumers
 * therefore have one case of a missing figure to handle.
 */
const readNumber = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : undefined);

/**
 * A record without a name or a stats object is given up as undefined, since the rows need both. A
 * single missing figure is tolerated. The check for a falsy stats is needed as well, because
 * typeof null is "object".
 */
function readTicker({ instrument_name, last_price, index_price, stats }: Record<string, unknown>) {
  if (typeof instrument_name !== 'string' || !instrument_name || !stats || typeof stats !== 'object') return undefined;
  const { volume, volume_usd, price_change } = stats as Record<string, unknown>;
  return {
    instrument_name,
    last_price: readNumber(last_price),
    index_price: readNumber(index_price),
    stats: {
      volume: readNumber(volume),
      volume_usd: readNumber(volume_usd),
      price_change: readNumber(price_change),
    },
  };
}

/** The instruments on the exchange's landing page, in its order. */
export const getAllTickers = (
  baseAddress: string,
  { order, instrument }: TickersParams,
): Promise<PopularTickerRecord[]> =>
  fetchList(`${baseAddress}/v1/tickers?order=${order}&instrument=${instrument}&limit=${LIMIT}`, {
    limit: LIMIT,
    read: readTicker,
    idOf: ({ instrument_name }) => instrument_name,
  });
