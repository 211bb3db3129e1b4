import type { CustodyAccountRecord, WithdrawalDelayRecord } from '../../src/api-client/types/wallet.ts';
import type { MethodTable } from './MethodTable.ts';

export function walletMethods(): MethodTable {
  return {
    'private/get_withdrawal_delay': (): WithdrawalDelayRecord => ({ value: 0 }),
    'private/list_custody_accounts': (): CustodyAccountRecord[] => [],
  };
}
