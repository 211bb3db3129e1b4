import type { Direction } from './instruments.ts';

// Times are milliseconds since the epoch.

export type BrokerTradeLeg = {
  instrument_name: string;
  direction: Direction;
  amount: number;
  price: number;
  combo_id?: string;
};

/** A block trade that both sides have to approve. */
export type BrokerTradeRecord = {
  /** Identifies the trade, together with `nonce`. */
  timestamp: number;
  nonce: string | number;
  role: 'maker' | 'taker';
  /** The account that trades, main account or subaccount. */
  user_id: number;
  username: string;
  /** Only in trades that a broker has proposed. */
  broker_code?: string | null;
  combo_id?: string;
  /** The user's own approval: "initial", "approved" or "rejected". */
  state: { value: string };
  counterparty_state?: { value: string };
  /** "pending", "cancelled" or "expired". */
  request_state?: string;
  trades: BrokerTradeLeg[];
  expires_at?: number;
  /** Only in requests: the two client links. */
  maker?: { client_link_name: string };
  taker?: { client_link_name: string };
  /** Only in executed trades. The next page starts after it. */
  id?: string | number;
};

export type BrokerProfileRecord = { state?: string; [member: string]: unknown };

export type BrokerClientLink = {
  client_link_id: number;
  name: string;
  /** "connected" and others. */
  state: string;
  user_id: number;
  confirmations_required: boolean;
};

export type BrokerClientRecord = {
  client_id: number;
  client_name: string;
  company_name: string;
  links: BrokerClientLink[];
};

/** A broker linked to the user. */
export type LinkedBrokerRecord = {
  broker_code: string;
  name: string;
  description: string;
  logo_url: string;
  /** "pending" is an invitation. The user answers "connected" or "rejected", and can set "disconnected" later. */
  state: string;
  confirmations_shared: boolean;
  confirmations_required: boolean;
};

export type LinkedBrokerChanges = Pick<LinkedBrokerRecord, 'broker_code'> &
  Partial<Pick<LinkedBrokerRecord, 'confirmations_required' | 'confirmations_shared' | 'state'>>;

export type BrokerHistoryRecord = {
  name: string;
  description: string;
  timestamp: number;
  /** "created", "pending", "connected", "rejected", "disconnected" and others. */
  state: string;
  [member: string]: unknown;
};
