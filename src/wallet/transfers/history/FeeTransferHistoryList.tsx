import type { TransactionLogRecord } from '../../../api-client/types/records';
import { useOpenedRecord } from '../../history/useOpenedRecord';
import { WalletHistoryList } from '../../history/WalletHistoryList';
import { FeeTransferDetailsBottomSheet } from './FeeTransferDetailsBottomSheet';
import { useTransferFeeBalanceHistory } from './useTransferFeeBalanceHistory';

const keyOf = ({ id }: TransactionLogRecord) => String(id);

export function FeeTransferHistoryList({ currency }: { currency: string }) {
  const { transfers, loadTransfers, status, refresh } = useTransferFeeBalanceHistory(currency);
  const [opened, open] = useOpenedRecord(transfers, keyOf);
  return (
    <>
      <WalletHistoryList
        rows={transfers}
        keyOf={keyOf}
        status={status}
        loadMore={loadTransfers}
        refresh={refresh}
        onPress={open}
      />
      <FeeTransferDetailsBottomSheet transaction={opened} onDismiss={() => open(undefined)} currency={currency} />
    </>
  );
}
