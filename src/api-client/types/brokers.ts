import type { Direction } from './instruments.ts';

// Times are milliseconds since the epoch.

export type BrokerTradeLeg = {
  instrument_name: string;
  direction: Direction;
  amount: number;
  price: number;
  combo_id?: string;
};

/** A block trade that waits for the confirmations of its two sides, or had them. */
export type BrokerTradeRecord = {
  /** With `nonce` the identity of the trade. */
  timestamp: number;
  nonce: string | number;
  role: 'maker' | 'taker';
  /** The account that takes part, main account or subaccount. */
  user_id: number;
  username: string;
  /** Only trades that a broker proposed carry this field. */
  broker_code?: string | null;
  combo_id?: string;
  /** The user's own confirmation: "initial", "approved", "rejected". */
  state: { value: string };
  counterparty_state?: { value: string };
  /** "pending" while the request waits, "cancelled", "expired". */
  request_state?: string;
  trades: BrokerTradeLeg[];
  expires_at?: number;
  /** Only in requests: the two client links. */
  maker?: { client_link_name: string };
  taker?: { client_link_name: string };
  /** Only in executed trades: the place to page on from. */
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
  /** "pending" is an invitation, answered with "connected" or "rejected"; a link may be "disconnected" later. */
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
  /** "created", "pending", "connected", "rejected", "disconnected" or another word. */
  state: string;
  [member: string]: unknown;
};
