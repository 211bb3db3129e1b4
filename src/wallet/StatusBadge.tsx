/*
 * Shows a wallet record's status label in a badge, with the border in the primary colour for
 * finished records and grey for the rest.
 */
import { Badge } from '../design-system/status/Badge';
import { theme } from '../design-system/theme/theme';
import { getTransactionStatus } from './getTransactionStatus';
import type { WalletRecord } from './transactionKinds';

type StatusBadgeProps = { transaction: WalletRecord; isDeposit?: boolean };

export function StatusBadge({ transaction, isDeposit }: StatusBadgeProps) {
  const { status, label } = getTransactionStatus(transaction, isDeposit);
  // Two statuses count as finished; any other, including one added later, gets the grey border.
  const isDone = status === 'completed' || status === 'confirmed';
  return <Badge label={label} style={{ borderColor: isDone ? theme.color.primary[200] : theme.color.darkGray[20] }} />;
}
