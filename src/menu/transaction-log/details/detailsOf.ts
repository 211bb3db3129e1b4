import type { TransactionLogRecord } from '../../../api-client/types/records';

type Details = Partial<{
  swap_id: string;
  other_user: string;
  other_user_id: number;
  /** An amount of fee balance; positive if it was received. */
  amount: number;
  transaction: string;
  addr: string;
  state: string;
  withdrawal_type: string;
  deposit_type: string;
  custody_name: string;
  request_id: string | number;
  role: string;
  reason: string;
  interest_change: number | string;
  /** Signed amounts by currency. */
  details: Record<string, number>;
  other_side_username: string;
  other_side_currency: string;
  min_equity: number;
  ratio: number;
}>;

/** The details of an entry. Which fields there are depends on its type. */
export const detailsOf = ({ info }: Pick<TransactionLogRecord, 'info'>): Details =>
  info && typeof info === 'object' ? info : {};
