/*
 * Shows the withdrawals of the route's currency in the shared history list, with a bottom sheet
 * for the opened one. A tap hands the row directly to the setter of the opened record, and
 * dismissing the sheet clears it.
 */
import type { WithdrawalRecord } from '../../api-client/types/wallet';
import { Screen } from '../../design-system/screen/Screen';
import { useAppRoute } from '../../navigation/routes';
import { WithdrawDetailsBottomSheet } from './details/WithdrawDetailsBottomSheet';
import { useOpenedRecord } from './useOpenedRecord';
import { useWithdrawalsHistory } from './useWithdrawalsHistory';
import { WalletHistoryList } from './WalletHistoryList';

/**
 * The id is turned into a string because the list expects string keys; the same function serves
 * the opened record.
 */
const keyOf = ({ id }: WithdrawalRecord) => String(id);

export function WithdrawalsHistoryScreen() {
  const { currency } = useAppRoute<'WithdrawHistoryScreen'>().params;
  const { withdrawals, loadWithdrawals, ...history } = useWithdrawalsHistory(currency);
  const [opened, open] = useOpenedRecord(withdrawals, keyOf);
  return (
    <Screen>
      <WalletHistoryList
        rows={withdrawals}
        keyOf={keyOf}
        status={history.status}
        loadMore={loadWithdrawals}
        refresh={history.refresh}
        onPress={open}
      />
      <WithdrawDetailsBottomSheet transaction={opened} onDismiss={() => open(undefined)} history={history} />
    </Screen>
  );
}
