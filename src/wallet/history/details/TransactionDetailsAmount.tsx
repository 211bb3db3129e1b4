/*
 * Shows an amount with as many decimals as the currency's settings give for transfers. The label
 * and decimals come after the spread props, so they take precedence.
 */
import { t } from '../../../i18n/translate';
import { getCurrencySettings } from '../../../model/currencies/currencySettings';
import { AmountField } from './AmountField';

type TransactionDetailsAmountProps = { amount: number | undefined; currency: string };

export const TransactionDetailsAmount = (props: TransactionDetailsAmountProps) => (
  <AmountField
    {...props}
    label={t('TransactionDetailsAmount.amount')}
    decimals={getCurrencySettings(props.currency).decimals.transfers}
  />
);
