import type { TransactionLogRecord } from '../../../api-client/types/records';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { t } from '../../../i18n/translate';
import { TransactionDetailsAmount } from '../../history/details/TransactionDetailsAmount';
import { TransactionDetailsHeader } from '../../history/details/TransactionDetailsHeader';
import { isTransactionLogInfoType } from '../../transactionKinds';
import { TransactionDetailsSourceDestination } from './TransactionDetailsSourceDestination';

type FeeTransferDetailsBottomSheetProps = {
  /** The sheet is open while this is set */
  transaction: TransactionLogRecord | undefined;
  onDismiss: () => void;
  currency: string;
};

/** The details of a transfer of fee balance. */
export const FeeTransferDetailsBottomSheet = ({
  transaction,
  onDismiss,
  currency,
}: FeeTransferDetailsBottomSheetProps) => (
  <BottomSheet
    isOpen={transaction !== undefined}
    onDismiss={onDismiss}
    space={2}
    aria-label={t('TransactionDetailsHeader.feeTransferDetails')}
  >
    {transaction && <Details transaction={transaction} currency={currency} />}
  </BottomSheet>
);

function Details({ transaction, currency }: { transaction: TransactionLogRecord; currency: string }) {
  const { info, username } = transaction;
  const { amount = 0, other_user } = isTransactionLogInfoType(info) ? info : {};
  const isIncome = amount > 0;
  return (
    <>
      <TransactionDetailsHeader transaction={transaction} currency={currency} type="transfer" />
      <TransactionDetailsSourceDestination type="source" name={isIncome ? other_user : username} />
      <TransactionDetailsSourceDestination type="destination" name={isIncome ? username : other_user} />
      <TransactionDetailsAmount amount={amount} currency={currency} />
    </>
  );
}
