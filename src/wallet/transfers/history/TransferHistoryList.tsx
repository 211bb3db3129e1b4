import type { TransferRecord } from '../../../api-client/types/wallet';
import { useOpenedRecord } from '../../history/useOpenedRecord';
import { WalletHistoryList } from '../../history/WalletHistoryList';
import { TransferDetailsBottomSheet } from './TransferDetailsBottomSheet';
import { useTransferHistory } from './useTransferHistory';

const keyOf = ({ id }: TransferRecord) => String(id);

export function TransferHistoryList({ currency }: { currency: string }) {
  const { transfers, loadTransfers, ...history } = useTransferHistory(currency);
  const [opened, open] = useOpenedRecord(transfers, keyOf);
  return (
    <>
      <WalletHistoryList
        rows={transfers}
        keyOf={keyOf}
        status={history.status}
        loadMore={loadTransfers}
        refresh={history.refresh}
        onPress={open}
      />
      <TransferDetailsBottomSheet
        transaction={opened}
        onDismiss={() => open(undefined)}
        currency={currency}
        history={history}
      />
    </>
  );
}
