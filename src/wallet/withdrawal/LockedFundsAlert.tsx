/*
 * Shows an alert with the locked balance of one currency, read from the store, or nothing if there
 * is none.
 */
import { Alert } from '../../design-system/status/Alert';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { writeNumber } from '../../trading/orders/numberText';

/** Explains why less can be withdrawn than the user owns. */
export function LockedFundsAlert({ currency }: { currency: string }) {
  const locked = useAppSelector((state) => portfolioForCurrencySelector(state, currency)?.locked_balance);
  // Covers a currency without a portfolio as well as a locked balance of 0.
  if (!locked) return null;
  const warningBalance = `${writeNumber(locked)} ${currency}`;
  return (
    <Alert variant="error" iconName="warning" title={t('WithdrawScreen.lockedFundsWarning', { warningBalance })} />
  );
}
