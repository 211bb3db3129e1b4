import type { AccountSummaryRecord } from '../../api-client/types/account';

/** Whether the account has neither funds nor open profits or losses in a currency. */
export function isZeroBalance(
  portfolio: Readonly<Record<string, Partial<AccountSummaryRecord>>> | null | undefined,
  currency: string,
): boolean {
  const record = portfolio?.[currency];
  if (!record) return true;
  return record.fee_balance === 0 && record.balance === 0 && !record.equity;
}
