import type { AccountSummaryRecord } from '../../api-client/types/account.ts';

/** Whether the account has nothing in a currency, neither money nor open profits or losses. */
export function isZeroBalance(
  portfolio: Readonly<Record<string, Partial<AccountSummaryRecord>>> | null | undefined,
  currency: string,
): boolean {
  const record = portfolio?.[currency];
  if (!record) return true;
  return record.fee_balance === 0 && record.balance === 0 && !record.equity;
}
