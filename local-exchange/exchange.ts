import type { JsonRpcError } from '../src/api-client/types/errors.ts';
import type {
  ComboRecord,
  CurrencyRecord,
  Direction,
  InstrumentRecord,
  TickerRecord,
} from '../src/api-client/types/instruments.ts';
import type { PublicTradeRecord } from '../src/api-client/types/orders.ts';

/** The environment that a caller reached, told by the host name: localhost, asia.localhost, test.localhost. */
export type Network = 'global' | 'asia' | 'test';

/** One open WebSocket, or one HTTP request. */
export interface Line {
  /** Name and port under which the caller reached the exchange. */
  host: string;
  network: Network;
  /** Token set bound to this line, by login or "public/bind_access_token". */
  accessToken: string | undefined;
  subscriptions: Set<string>;
  /** Ends a WebSocket with a reason that the app reads, "logout" for one. */
  close(reason: string): void;
}

/** What a method gets beside its parameters. */
export interface Call<Account = unknown> {
  method: string;
  line: Line;
  /** The account behind the line's token; private methods are refused before they run when there is none. */
  account: Account;
}

/** One area of methods: wire name to answer. A method fails by throwing an `ExchangeError`. */
export type MethodTable<Account = unknown> = Record<
  string,
  // biome-ignore lint/suspicious/noExplicitAny: each method names the parameters that it reads
  (params: any, call: Call<Account>) => unknown
>;

export class ExchangeError extends Error {
  readonly error: JsonRpcError;
  constructor(code: number, message: string, data?: JsonRpcError['data']) {
    super(message);
    this.error = data === undefined ? { code, message } : { code, message, data };
  }
}

/** Time of the exchange: the machine's, moved by the control interface. */
export class Clock {
  offset = 0;
  now(): number {
    return Date.now() + this.offset;
  }
}

/** Sends a channel's data to each line that listens. `account` limits a private channel to its owner. */
export type Publish = (channel: string, data: unknown, account?: unknown) => void;

export type Level = { price: number; amount: number };

/** Both sides from the best price on; a side may be empty. */
export type Book = { bids: Level[]; asks: Level[] };

/** The markets as accounts and their orders see them. Prices are those of this moment, worked out when asked for. */
export interface MarketView {
  readonly currencies: readonly CurrencyRecord[];
  readonly instruments: ReadonlyMap<string, InstrumentRecord>;
  /** By the combo's instrument name. */
  readonly combos: ReadonlyMap<string, ComboRecord>;
  /** Price of an index such as "btc_usd"; 0 for an unknown one. */
  indexPrice(indexName: string): number;
  markPrice(instrumentName: string): number;
  /** Mark price, best bid and ask, greeks and all else. */
  ticker(instrumentName: string): TickerRecord;
  /** The others' orders, without those of the accounts: what an order that arrives now can trade with. */
  book(instrumentName: string): Book;
  /** What others traded after a time, oldest first: a resting order fills when a trade goes through its price. */
  tradesSince(instrumentName: string, timestamp: number): PublicTradeRecord[];
  /** Puts an account's trade on the tape and gives it its number and id. */
  record(trade: Pick<PublicTradeRecord, 'instrument_name' | 'price' | 'amount' | 'direction'>): PublicTradeRecord;
}

/** What the accounts stand on. */
export interface Floor {
  clock: Clock;
  markets: MarketView;
  publish: Publish;
}

/** What the server needs of the accounts. `openDesk(floor)` in `accounts/desk.ts` makes it. */
export interface Desk<Account = unknown> {
  methods: MethodTable<Account>;
  /** The account of an access token. Without a valid one it fails with the reason that the app reads. */
  authorize(accessToken: string | undefined): Account;
  /** Called each time prices moved, some times a second, and after the control interface set a price or the time. */
  pricesMoved(): void;
  /** Resting orders of all accounts in one instrument; they show in its book. */
  restingOrders(instrumentName: string): (Level & { direction: Direction })[];
  /** What a private channel says at once to a new listener; undefined when it waits for news. */
  firstData(channel: string, account: Account): unknown;
  /** What tests can do to the accounts; it joins the control interface, so each takes one record. */
  control: Record<string, (params: never) => unknown>;
}
