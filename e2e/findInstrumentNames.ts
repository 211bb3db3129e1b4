import type { RunningExchange } from '../local-exchange/server.ts';
import type { InstrumentRecord } from '../src/api-client/types/instruments.ts';
import { callExchange } from './callExchange.ts';

const DAY = 24 * 60 * 60 * 1000;

/** Names that match the pattern, of instruments that don't expire while the flow runs. */
export const findInstrumentNames = async (exchange: RunningExchange, pattern: RegExp): Promise<string[]> => {
  const records = await callExchange<InstrumentRecord[]>(exchange, 'get_instruments', { currency: 'any' });
  return records
    .filter(({ expiration_timestamp = Number.POSITIVE_INFINITY }) => expiration_timestamp > Date.now() + DAY)
    .map(({ instrument_name }) => instrument_name)
    .filter((name) => pattern.test(name));
};
