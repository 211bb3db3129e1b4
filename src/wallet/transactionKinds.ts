import type { TransactionLogRecord } from '../api-client/types/records';
import type { DepositRecord, TransferRecord, WithdrawalRecord } from '../api-client/types/wallet';

/** What a history of the wallet lists. Fee balance that went from one account to another stands in the log. */
export type WalletRecord = DepositRecord | WithdrawalRecord | TransferRecord | TransactionLogRecord;

/** `amount` is above 0 for what came in. */
type FeeTransferInfo = { other_user_id: number; other_user?: string; amount?: number };

export const isTransferType = (record: WalletRecord): record is TransferRecord =>
  !('address' in record && record.address) && 'direction' in record && Boolean(record.direction);

export const isFeeTransferType = (record: WalletRecord): record is TransactionLogRecord => 'cashflow' in record;

export const isTransactionLogInfoType = (info: unknown): info is FeeTransferInfo =>
  typeof info === 'object' && info !== null && 'other_user_id' in info && Boolean(info.other_user_id);
