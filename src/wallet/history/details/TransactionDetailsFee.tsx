/*
 * Shows a fee, which may be undefined, as a read-only amount.
 */
import { t } from '../../../i18n/translate';
import { AmountField } from './AmountField';

/**
 * The same for each currency, unlike the decimals of the transaction's amount.
 */
const DECIMALS = 8;

export const TransactionDetailsFee = ({ fee, currency }: { fee: number | undefined; currency: string }) => (
  <AmountField label={t('TransactionDetailsFee.transactionFee')} amount={fee} currency={currency} decimals={DECIMALS} />
);
