// Times are milliseconds since the epoch, amounts are in units of `currency`, which is a code in upper case. What the
// exchange doesn't know is null or missing.

export type DepositRecord = {
  /** Hash of the blockchain transaction. Identifies the deposit. */
  transaction_id: string;
  /** The user's address that received the funds. */
  address: string;
  source_address?: string | null;
  amount: number;
  currency: string;
  /** "pending", "completed", "rejected", "replaced" and others. */
  state: string;
  clearance_state?: string | null;
  note?: string | null;
  updated_timestamp: number;
  received_timestamp: number;
};

export type WithdrawalRecord = {
  id: number;
  currency: string;
  address: string;
  /** Excluding the fee. */
  amount: number;
  fee: number;
  /** "unconfirmed" until the user confirms it by e-mail. */
  state: string;
  /** Missing or empty until the withdrawal has been sent. */
  transaction_id?: string | null;
  note?: string | null;
  created_timestamp: number;
  updated_timestamp: number;
};

export type TransferRecord = {
  id: number;
  /** "payment" if the user sent it, "income" if they received it. */
  direction: 'payment' | 'income';
  other_side: string | null;
  amount: number;
  currency: string;
  state: string;
  note?: string | null;
  updated_timestamp: number;
};

export type AddressBookType = 'withdrawal' | 'transfer';

export type AddressBookEntryRecord = {
  address: string;
  currency: string;
  type: AddressBookType;
  label: string;
  /** Shown instead of the label, if there is one. */
  name?: string | null;
  creation_timestamp: number;
  /** "confirmed" and "ready" can be used, "waiting" and "admin_locked" not yet. */
  status: string;
  /** When a "waiting" entry becomes usable. */
  waiting_timestamp?: number | null;
  requires_confirmation: boolean;
  /** Travel-rule data is missing. The entry can't be used until the user adds it. */
  info_required?: boolean;
  /** The address belongs to the user. */
  personal?: boolean;
  beneficiary_first_name?: string | null;
  beneficiary_last_name?: string | null;
  beneficiary_company_name?: string | null;
  beneficiary_address?: string | null;
  beneficiary_vasp_name?: string | null;
  beneficiary_vasp_did?: string | null;
  beneficiary_vasp_website?: string | null;
};

/** Parameters to add or complete an entry of the address book. */
export type AddressBookChange = Pick<AddressBookEntryRecord, 'address' | 'currency' | 'type' | 'label'> &
  Partial<
    Pick<
      AddressBookEntryRecord,
      | 'personal'
      | 'beneficiary_first_name'
      | 'beneficiary_last_name'
      | 'beneficiary_company_name'
      | 'beneficiary_address'
      | 'beneficiary_vasp_name'
      | 'beneficiary_vasp_did'
      | 'beneficiary_vasp_website'
    >
  > & {
    tag?: string;
    /** The user agreed to share the data. */
    agreed?: boolean;
    /** Other currencies for the same address. */
    extra_currencies?: string[];
  };

/** A provider that holds addresses for its customers. */
export type VaspRecord = { did: string; name: string; website?: string; jurisdictions?: unknown };

/** Delays are in days; `to` and `after` are there while a change is pending. */
export type WithdrawalDelayRecord = { value: number; to?: number; after?: number };

/** Who sent a deposit. */
export type DepositOriginator =
  | { is_personal: true }
  | { first_name: string; last_name: string; address: string }
  | { company_name: string; address: string };

export type CustodyAccountRecord = { name: string; [member: string]: unknown };
