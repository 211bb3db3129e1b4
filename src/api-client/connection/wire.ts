import type { JsonRpcError } from '../types/errors.ts';

// How the app and the exchange talk. Both ends read this file, so a change here changes both.

export type WireRequest = { jsonrpc: '2.0'; id: number; method: string; params?: Record<string, unknown> };

export type WireAnswer = { jsonrpc: '2.0'; id: number; result?: unknown; error?: JsonRpcError };

/**
 * One notification of a channel. The first after a subscription is "full". Tickers and order books go on with
 * "partial" ones: for a ticker the members that changed (a nested record whole), for a book the price levels that
 * changed, with amount 0 for a level that is gone. Every other channel sends only "full" ones.
 */
export type WireNotification = {
  jsonrpc: '2.0';
  method: 'subscription';
  params: { channel: string; type: 'full' | 'partial'; data: unknown };
};

/** Payload of "book." channels. A partial one whose `prev_change_id` is not the last `change_id` seen shows a gap. */
export type WireBook = {
  instrument_name: string;
  timestamp: number;
  change_id: number;
  prev_change_id?: number;
  bids: [price: number, amount: number][];
  asks: [price: number, amount: number][];
};

/** Both take {`channels`} and answer the list of channels that are now on, or off, for this connection. */
export const SUBSCRIBE = { public: 'public/subscribe', private: 'private/subscribe' } as const;
export const UNSUBSCRIBE = { public: 'public/unsubscribe', private: 'private/unsubscribe' } as const;

/** The client asks this on a silent connection, with the id 0; a connection that sends nothing back is dead. */
export const HEARTBEAT_METHOD = 'public/test';

/** Close code of a connection that the exchange ends on purpose; the close reason says why, "logout" for one. */
export const CLOSED_BY_EXCHANGE = 4000;

/**
 * Parameters of an HTTP GET: records and lists as JSON, all else as plain text, every name and value escaped. Those of
 * a POST are its JSON body. Both answer {`result`} or {`error`}.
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

/** The exchange's reading of `toQuery`: what looks like JSON becomes its value, the rest stays text. */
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
