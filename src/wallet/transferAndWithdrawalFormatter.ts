import type { MessageId } from '../i18n/messages/en';
import { t } from '../i18n/translate';

const transferTexts: Partial<Record<string, MessageId>> = {
  confirmed: 'Wallet.complete',
  prepared: 'Wallet.unconfirmed',
  cancelled: 'Wallet.cancelled',
  waiting_for_admin: 'Wallet.pending',
  insufficient_funds: 'Wallet.rejected',
  withdrawal_limit: 'Wallet.rejected',
  unverified_user_limit: 'Wallet.rejected',
};

const withdrawalTexts: Partial<Record<string, MessageId>> = {
  completed: 'Wallet.completed',
  unconfirmed: 'accountScreen.withdraw.unconfirmed',
  cancelled: 'Wallet.cancelled',
  rejected: 'Wallet.rejected',
  interrupted: 'Wallet.rejected',
  waiting_for_blockchain: 'Wallet.waitingForBlockchain',
  failed: 'Wallet.failed',
  processing: 'Wallet.processing',
  refunded: 'Wallet.refunded',
  replaced: 'Wallet.replaced',
};

/** The text of a state. Unknown states are shown as they are for transfers, and as pending for withdrawals. */
export function transferAndWithdrawalFormatter(kind: 'transfer' | 'withdrawal', state: string | undefined): string {
  if (!state) return t('Wallet.unknown');
  if (kind === 'withdrawal') return t(withdrawalTexts[state] ?? 'Wallet.pending');
  const id = transferTexts[state];
  return id ? t(id) : state;
}
