// Times are milliseconds since the epoch.

export type MarginModel = 'cross_pm' | 'cross_sm' | 'segregated_pm' | 'segregated_sm' | 'legacy_pm';

export type RateLimit = { burst: number; rate: number };

export type LimitsRecord = {
  limits_per_currency: boolean;
  matching_engine: {
    cancel_all: RateLimit;
    spot: RateLimit;
    trading: { total: RateLimit };
  };
  non_matching_engine: RateLimit;
};

/** The margin buffer of an account under review. */
export type AccountBalanceReview = {
  /** "disabled": no buffer is computed. */
  margin_buffer_calculations?: string;
  [member: string]: unknown;
};

export type FeeDiscount = { index_name: string; kind: string; value: unknown };

/** One currency's account summary; "user.portfolio." channels send the same fields. */
export type AccountSummaryRecord = {
  currency: string;
  equity: number;
  balance: number;
  available_funds: number;
  available_withdrawal_funds: number;
  margin_balance: number;
  initial_margin: number;
  maintenance_margin: number;
  projected_initial_margin: number;
  projected_maintenance_margin: number;
  total_pl: number;
  session_upl: number;
  session_rpl: number;
  futures_session_upl?: number;
  delta_total: number;
  fee_balance?: number;
  spot_reserve?: number;
  locked_balance?: number;
  /** A name with "_pm" means portfolio margining. */
  margin_model: MarginModel;
  portfolio_margining_enabled?: boolean;
  cross_collateral_enabled?: boolean;
  /** By index name in lower case. */
  estimated_liquidation_ratio_map?: Record<string, number>;
  account_balance_review?: AccountBalanceReview;
  limits?: LimitsRecord;
  fees?: FeeDiscount[] | Record<string, Record<string, unknown>>;
  /** The equity includes implied equity. */
  implied?: boolean;
  external_equity_details?: Record<string, unknown>;
  total_equity_usd?: number;
  total_margin_balance_usd?: number;
  total_initial_margin_usd?: number;
  total_maintenance_margin_usd?: number;
  total_delta_total_usd?: number;
};

/** What extended summaries say about the account itself. */
export type AccountRecord = {
  id: number;
  username: string;
  email: string;
  system_name: string;
  /** "main" for a main account. */
  type: string;
  creation_timestamp: number;
  login_enabled?: boolean;
  interuser_transfers_enabled?: boolean;
  allow_backend?: boolean;
  disable_kyc_verification?: boolean;
  security_keys_enabled?: boolean;
  mandatory_tfa?: boolean;
  self_trading_reject_mode?: string;
  self_trading_extended_to_subaccounts?: boolean;
  block_rfq_self_match_prevention?: boolean;
  change_margin_model_api_limit?: unknown;
  is_retail_broker?: boolean;
  retail_broker_uid?: string;
};

export type AccountSummariesRecord = AccountRecord & { summaries: AccountSummaryRecord[] };

export type SubaccountPortfolio = { currency: string; equity: number; available_funds: number; balance: number };

/** An account of the user: the main one, which comes first in lists, or a subaccount. */
export type SubaccountRecord = {
  id: number;
  username: string;
  email: string;
  type: 'main' | 'subaccount';
  /** By currency code in lower case; there only when asked for. */
  portfolio?: Record<string, SubaccountPortfolio>;
  trading_products_details?: { product: string; enabled: boolean }[];
  /** For the proof of reserves. */
  proof_id?: string;
  proof_id_signature?: string;
};

export type UserLockRecord = { currency: string; locked: boolean; message?: string; [member: string]: unknown };

/** Data of "user.wallet_type". */
export type WalletTypeRecord = { wallet?: boolean; custody?: boolean; [member: string]: unknown };

/** Data of "user.mmp_trigger." channels. */
export type MmpTriggerRecord = {
  index_name: string;
  frozen_until: number;
  block_rfq?: boolean;
  mmp_group?: string;
};

export type AccountSettingsRecord = {
  email_margin_call: boolean;
  email_autoliquidation: boolean;
  email_rebalance: boolean;
  activate_safe_session_duration: boolean;
  ip_pinning: boolean;
  email_settings_changed: boolean;
  google_login: boolean;
  apple_login: boolean;
};

/** What another margin model would change for one pool; `currency` is "cross" for the cross pool. */
export type MarginModelChange = { currency: string; old_state: MarginModelState; new_state: MarginModelState };

export type MarginModelState = {
  initial_margin_rate: number;
  maintenance_margin_rate: number;
  available_balance: number;
};
