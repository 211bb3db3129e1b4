/*
 * Reduces the two states of a deposit, its own and that of its clearance, to one status with a
 * translated text. Some deposit states win outright, then the clearance decides, and what remains
 * is settled by the last checks.
 */
import type { DepositRecord } from '../api-client/types/wallet';
import type { MessageId } from '../i18n/messages/en';
import { t } from '../i18n/translate';

const texts = {
  failed: 'accountScreen.deposit.failed',
  processing: 'accountScreen.deposit.processing',
  completed: 'accountScreen.deposit.completed',
  refunded: 'accountScreen.deposit.refunded',
  rejected: 'accountScreen.deposit.rejected',
  replaced: 'accountScreen.deposit.replaced',
  missing_info: 'accountScreen.deposit.missingInfo',
} satisfies Record<string, MessageId>;

/** "missing_info": the user must declare who sent the deposit. */
export type DepositStatus = keyof typeof texts;

type States = { depositState: DepositRecord['state']; clearanceState?: DepositRecord['clearance_state'] };

/** Undefined for states that the app doesn't know. */
export function mapDepositStateToStatus({ depositState, clearanceState }: States): DepositStatus | undefined {
  // These two checks come first, so a rejected deposit is 'failed' even if its clearance
  // succeeded.
  if (depositState === 'rejected') return 'failed';
  if (depositState === 'pending') return 'processing';
  switch (clearanceState) {
    case 'pending_admin_decision':
    case 'in_progress':
      return 'processing';
    case 'success':
      return 'completed';
    case 'failed':
    case 'refund_initiated':
      return 'rejected';
    case 'refunded':
      return 'refunded';
  }
  // Completion without any clearance state is enough, but a completed deposit that awaits user
  // input falls through to 'missing_info'.
  if (!clearanceState && depositState === 'completed') return 'completed';
  // Comes before the check for user input, so a replaced deposit never asks for it.
  if (depositState === 'replaced') return 'replaced';
  return clearanceState === 'pending_user_input' ? 'missing_info' : undefined;
}

export const getDepositStatus = (status: DepositStatus | undefined): string => (status ? t(texts[status]) : 'Unknown');
