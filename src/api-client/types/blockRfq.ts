import type { Direction } from './instruments.ts';

// Times are milliseconds since the epoch.

export type BlockRfqRole = 'taker' | 'maker';

/** `price` is there once the RFQ is filled. */
export type BlockRfqLeg = { instrument_name: string; direction: Direction; ratio: number; price?: number };

export type BlockRfqHedge = { instrument_name: string; direction: Direction; amount: number; price: number };

/** One price level of the order book that the makers' quotes form. The best price comes first. */
export type BlockRfqBookEntry = { price: number; expires_at: number; makers: string[] };

/** The share of one account in the taker's amount. */
export type BlockRfqAllocationRecord = {
  user_id?: number;
  client_info?: { client_id: number; client_link_id: number; name: string };
  amount: number;
};

/**
 * What one maker traded; the direction is the taker's. Makers see only their own name. Takers see all names if they
 * disclosed their own.
 */
export type BlockRfqTrade = { price: number; amount: number; direction: Direction; maker?: string };

export type BlockRfqRecord = {
  block_rfq_id: number;
  /** "open", "filled", "cancelled", "expired", "failed"; makers also get "traded". */
  state: string;
  role: BlockRfqRole;
  legs: BlockRfqLeg[];
  hedge?: BlockRfqHedge;
  amount: number;
  combo_id?: string;
  mark_price?: number;
  bids?: BlockRfqBookEntry[];
  asks?: BlockRfqBookEntry[];
  trades?: BlockRfqTrade[];
  /** Names of the makers that were asked; missing if all were. */
  makers?: string[];
  /** Only if the taker disclosed their identity. */
  taker?: string;
  trade_allocations?: BlockRfqAllocationRecord[];
  /** The taker's resting order; "untriggered" while it rests. */
  trade_trigger?: { direction: Direction; price: number; state: string };
  index_prices?: Record<string, number>;
  included_in_taker_rating?: boolean;
  creation_timestamp: number;
  expiration_timestamp: number;
  timestamp?: number;
};

/** A finished RFQ in the public list. */
export type PublicBlockRfqRecord = Pick<
  BlockRfqRecord,
  'legs' | 'hedge' | 'amount' | 'combo_id' | 'trades' | 'mark_price' | 'index_prices'
> & { id: number; timestamp: number };

export type BlockRfqQuoteRecord = {
  block_rfq_quote_id: number;
  block_rfq_id: number;
  /** "open", "cancelled" and others. */
  quote_state: string;
  /** "buy" is a bid, "sell" an ask. */
  direction: Direction;
  price: number;
  expires_at?: number;
  [member: string]: unknown;
};

export type BlockRfqUserInfoRecord = {
  parent?: { identity: string; is_maker: boolean };
  users: { user_id: number; identity: string; is_maker: boolean; taker_rating?: string | number }[];
};

/** A taker's new RFQ. */
export type BlockRfqRequest = {
  legs: { instrument_name: string; direction: Direction; amount: number }[];
  makers?: string[];
  hedge?: BlockRfqHedge;
  disclosed?: boolean;
  trade_allocations?: BlockRfqAllocationRecord[];
};

/** The taker's order against the quotes for their RFQ. */
export type BlockRfqOrder = {
  block_rfq_id: number;
  amount: number;
  direction: Direction;
  price: number;
  legs: BlockRfqLeg[];
  hedge?: BlockRfqHedge;
  time_in_force: 'fill_or_kill' | 'good_til_cancelled';
};
