import type { TransactionLogRecord } from '../api-client/types/records';
import type { DepositRecord, TransferRecord, WithdrawalRecord } from '../api-client/types/wallet';

/** A record in one of the wallet's histories. Transfers of fee balance come from the transaction log. */
export type WalletRecord = DepositRecord | WithdrawalRecord | TransferRecord | TransactionLogRecord;

/** `amount` is positive for incoming transfers. */
type FeeTransferInfo = { other_user_id: number; other_user?: string | null; amount?: number };

export const isTransferType = (record: WalletRecord): record is TransferRecord =>
  !('address' in record && record.address) && 'direction' in record && Boolean(record.direction);

export const isFeeTransferType = (record: WalletRecord): record is TransactionLogRecord => 'cashflow' in record;

export const isTransactionLogInfoType = (info: unknown): info is FeeTransferInfo =>
  typeof info === 'object' && info !== null && 'other_user_id' in info && Boolean(info.other_user_id);
