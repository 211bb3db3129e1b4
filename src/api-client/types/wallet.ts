// Times are milliseconds since the epoch, amounts are in units of `currency`, which is a code in upper case.

export type DepositRecord = {
  /** Hash of the blockchain transaction; the deposit's identity. */
  transaction_id: string;
  /** The user's address that received the funds. */
  address: string;
  source_address?: string;
  amount: number;
  currency: string;
  /** "pending", "completed", "rejected", "replaced" and others. */
  state: string;
  clearance_state?: string;
  note?: string;
  updated_timestamp: number;
  received_timestamp: number;
};

export type WithdrawalRecord = {
  id: number;
  currency: string;
  address: string;
  /** Without the fee. */
  amount: number;
  fee: number;
  /** "unconfirmed" waits for the confirmation by e-mail. */
  state: string;
  /** Absent or empty until the withdrawal went out. */
  transaction_id?: string;
  note?: string;
  created_timestamp: number;
  updated_timestamp: number;
};

export type TransferRecord = {
  id: number;
  /** "payment" was sent by the user, "income" received. */
  direction: 'payment' | 'income';
  other_side: string;
  amount: number;
  currency: string;
  state: string;
  note?: string;
  updated_timestamp: number;
};

export type AddressBookType = 'withdrawal' | 'transfer';

export type AddressBookEntryRecord = {
  address: string;
  currency: string;
  type: AddressBookType;
  label: string;
  /** Shown in preference to the label. */
  name?: string;
  creation_timestamp: number;
  /** "confirmed" and "ready" can be used, "waiting" and "admin_locked" not yet. */
  status: string;
  /** When a "waiting" entry becomes usable. */
  waiting_timestamp?: number;
  requires_confirmation: boolean;
  /** Travel-rule data is missing; until it is given the entry can't be used. */
  info_required?: boolean;
  /** The address belongs to the user. */
  personal?: boolean;
  beneficiary_first_name?: string;
  beneficiary_last_name?: string;
  beneficiary_company_name?: string;
  beneficiary_address?: string;
  beneficiary_vasp_name?: string;
  beneficiary_vasp_did?: string;
  beneficiary_vasp_website?: string;
};

/** What goes out to add or complete an entry of the address book. */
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
    /** The user agreed to the sharing of the data. */
    agreed?: boolean;
    /** Further currencies for the same address. */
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
