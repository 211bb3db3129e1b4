// Times are milliseconds since the epoch.

export type AnnouncementRecord = {
  id: number;
  title: string;
  /** HTML. */
  body: string;
  publication_timestamp: number;
  important?: boolean;
  /** The user is asked to accept it. */
  confirmation?: boolean;
};

/** An entry of the transaction log. Fields that don't apply to its `type` are missing. */
export type TransactionLogRecord = {
  id: number;
  timestamp: number;
  type: string;
  /** The direction in words. "-" means no side, "zero" no fee rate. */
  side?: string;
  instrument_name?: string;
  currency: string;
  amount?: number;
  contracts?: number;
  price?: number;
  position?: number;
  mark_price?: number;
  index_price?: number;
  cashflow?: number | null;
  profit_as_cashflow?: boolean;
  session_upl?: number;
  session_rpl?: number;
  interest_pl?: number;
  total_interest_pl?: number;
  /** Positive for a cost. */
  commission?: number | null;
  /** The amount on which the fee is based, if it isn't `amount`. */
  fee_base_amount_override?: number;
  fee_balance?: number;
  change?: number;
  balance?: number;
  equity?: number;
  trade_id?: string;
  order_id?: string;
  user_id?: number;
  username?: string;
  unrealized_pl?: number;
  realized_pl?: number;
  locked_balance_change?: number;
  block_trade_id?: string | number;
  block_rfq_id?: string | number;
  combo_id?: string | number;
  /** Details that depend on the type. */
  info?: string | number | Record<string, unknown>;
};

export type AffiliateProgramInfoRecord = {
  is_enabled: boolean;
  payment_share_enabled: boolean;
  links_enabled?: boolean;
  previously_enabled?: boolean;
  [member: string]: unknown;
};

export type InsuranceDataEntry = { date: number | string; bankruptcies: number; balance: number };

export type BannedCountryStateRecord = { banned: boolean; message: string };

/** A pending change of the secondary e-mail address; without an address it is being removed. */
export type SecondaryEmailStatusRecord = {
  secondary_email?: string | null;
  primary_email_confirmed: boolean;
  secondary_email_confirmed: boolean;
};

/** Result of a portfolio simulation. */
export type PmeSimulationRecord = {
  /** By instrument name; `standard` is a row of triples. */
  initial_risk_vectors: Record<string, { standard: number[] }>;
  [member: string]: unknown;
};
