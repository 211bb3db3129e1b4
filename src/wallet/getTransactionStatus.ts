/*
 * Sorts a wallet record into transfer, fee transfer, withdrawal or deposit and produces its status
 * and label accordingly.
 */
import type { DepositRecord } from '../api-client/types/wallet';
import { getDepositStatus, mapDepositStateToStatus } from './depositStatus';
import { isFeeTransferType, isTransferType, type WalletRecord } from './transactionKinds';
import { transferAndWithdrawalFormatter } from './transferAndWithdrawalFormatter';

/** The status of a wallet record and its text. `isDeposit` is needed because deposits and withdrawals look alike. */
export function getTransactionStatus(record: WalletRecord, isDeposit = false): { status?: string; label: string } {
  if (isTransferType(record)) {
    return { status: record.state, label: transferAndWithdrawalFormatter('transfer', record.state) };
  }
  if (isFeeTransferType(record)) {
    // The state of a fee transfer is not consulted: it counts as confirmed.
    return { status: 'confirmed', label: transferAndWithdrawalFormatter('transfer', 'confirmed') };
  }
  if (!isDeposit) return { status: record.state, label: transferAndWithdrawalFormatter('withdrawal', record.state) };
  // The cast rests on the caller's isDeposit flag, not on a check of the record. Unlike the other
  // kinds, a deposit gets a derived status, which may be undefined.
  const { state, clearance_state } = record as DepositRecord;
  const status = mapDepositStateToStatus({ depositState: state, clearanceState: clearance_state });
  return { status, label: getDepositStatus(status) };
}
