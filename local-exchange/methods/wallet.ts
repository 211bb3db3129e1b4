import type { CustodyAccountRecord, WithdrawalDelayRecord } from '../../src/api-client/types/wallet.ts';
import type { Account } from '../accounts/Account.ts';
import type { MethodTable } from '../exchange.ts';

export function walletMethods(): MethodTable<Account> {
  return {
    'private/get_withdrawal_delay': (): WithdrawalDelayRecord => ({ value: 0 }),
    'private/list_custody_accounts': (): CustodyAccountRecord[] => [],
  };
}
