/*
 * Picks a translated explanation by the reason in the exchange's error.
 */
import { errorDetails, errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { t } from '../../i18n/translate';
import { toFixedAndRound } from '../../model/numbers/decimalArithmetic';

const LIMITS = ['unverified_user_limit', 'withdrawal_limit'];

/** Why the exchange refused a withdrawal. Undefined for reasons that aren't specific to withdrawals. */
export function explainRefusal(error: unknown, currency: string): string | undefined {
  // Other errors, and those without a reason, become '', which matches no case below and ends as
  // undefined.
  const reason = (isZolvantError(error) && errorReason(error)) || '';
  if (isZolvantError(error) && LIMITS.includes(reason)) {
    const { limit, value } = errorDetails(error);
    return t('Withdraw.withdrawalWouldCrossDailyLimit', {
      currency,
      dailyLimit: toFixedAndRound(Number(limit), 4),
      currentWithdrawals: toFixedAndRound(Number(value), 4),
    });
  }
  if (reason === 'withdrawals_temporarily_unavailable') return t('Withdrawal.withdrawalsTemporarilyUnavailable');
  if (!reason.includes('value too small')) return undefined;
  // Drops everything before the first digit: 'value too small 0.001' leaves '0.001'.
  return t('Withdrawal.tooSmall', { currency, tooSmallAmount: reason.replace(/^\D+/, '') });
}
