/*
 * Writes the text for a transfer of equity: the amounts by currency, then the two accounts or, for
 * external_equity, a fixed source.
 */
import type { TransactionLogRecord } from '../../../api-client/types/records';
import { t } from '../../../i18n/translate';
import { detailsOf } from './detailsOf';
import { toPlainText } from './toPlainText';

/** Describes a transfer of equity between accounts with cross collateral. */
export function getTransferEquityInfo(transaction: TransactionLogRecord): string {
  const { type, username = '', currency } = transaction;
  const { details = {}, role, other_side_username = '', other_side_currency = '' } = detailsOf(transaction);
  // The signs are dropped, as the order of the accounts tells the direction: BTC -0.5 and ETH 2
  // give "0.5 BTC, 2 ETH".
  const amounts = Object.entries(details).map(([code, amount]) => `${toPlainText(Math.abs(amount))} ${code}`);
  const here = { name: username, currency };
  const there = { name: other_side_username, currency: other_side_currency };
  const [from, to] = role === 'source' ? [here, there] : [there, here];
  const suffix =
    type === 'external_equity'
      ? t('transactionLog.info.sourceZolvantAdmin')
      : t('transactionLog.info.fromTo', { 0: from.name, 1: from.currency, 2: to.name, 3: to.currency });
  // Without amounts, trim removes the space before the suffix.
  return `${amounts.join(', ')} ${suffix}`.trim();
}
