import type { JsonRpcError } from '../types/errors.ts';

// The wire format between the app and the exchange. The local exchange uses this file too.

export type WireRequest = { jsonrpc: '2.0'; id: number; method: string; params?: Record<string, unknown> };

export type WireAnswer = { jsonrpc: '2.0'; id: number; result?: unknown; error?: JsonRpcError };

/**
 * A notification of a channel. The first one after a subscription is "full". Tickers and order books continue with
 * "partial" ones: for a ticker the fields that changed (nested records are complete), for a book the price levels that
 * changed, with amount 0 for a removed level. All other channels send only "full" notifications.
 */
export type WireNotification = {
  jsonrpc: '2.0';
  method: 'subscription';
  params: { channel: string; type: 'full' | 'partial'; data: unknown };
};

/** Data of "book." channels. If a partial one's `prev_change_id` isn't the last `change_id`, updates are missing. */
export type WireBook = {
  instrument_name: string;
  timestamp: number;
  change_id: number;
  prev_change_id?: number;
  bids: [price: number, amount: number][];
  asks: [price: number, amount: number][];
};

/** Both methods take {`channels`} and return the list of channels that were subscribed or unsubscribed. */
export const SUBSCRIBE = { public: 'public/subscribe', private: 'private/subscribe' } as const;
export const UNSUBSCRIBE = { public: 'public/unsubscribe', private: 'private/unsubscribe' } as const;

/** Sent with the id 0 on a silent connection. If nothing comes back, the connection is dead. */
export const HEARTBEAT_METHOD = 'public/test';

/** Close code of a connection that the exchange ends on purpose. The close reason says why, for example "logout". */
export const CLOSED_BY_EXCHANGE = 4000;

/**
 * Encodes the parameters of an HTTP GET: records and lists as JSON, everything else as plain text. Those of a POST are
 * its JSON body. Both return {`result`} or {`error`}.
 */
export function toQuery(params: Record<string, unknown>): string {
  return Object.entries(params)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => {
      const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
      return `${encodeURIComponent(name)}=${encodeURIComponent(text)}`;
    })
    .join('&');
}

/** Decodes `toQuery`, on the exchange's side: valid JSON becomes its value, the rest stays text. */
export function fromQuery(query: URLSearchParams): Record<string, unknown> {
  const params: Record<string, unknown> = {};
  for (const [name, text] of query) {
    try {
      params[name] = JSON.parse(text);
    } catch {
      params[name] = text;
    }
  }
  return params;
}
