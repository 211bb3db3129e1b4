/*
 * Turns an entry's type into display text: two types are translated, the others show their own
 * words without underscores.
 */
import { t } from '../../i18n/translate';
import { capitalizeFirstLetter } from '../../model/capitalizeFirstLetter';

/** The name of an entry's type. */
export function getTypeLabel(type: string | undefined): string {
  if (type === 'transfer') return t('TransactionLogBadge.transferFunds');
  if (type === 'options_settlement_summary') return t('TransactionLogBadge.optionsSessionPnl');
  return capitalizeFirstLetter(type?.replaceAll('_', ' '));
}
