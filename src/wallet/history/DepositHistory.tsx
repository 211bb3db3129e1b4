/*
 * Shows the deposit history of the route's currency as a list that loads page by page, with a
 * bottom sheet for the opened deposit.
 */
import { Screen } from '../../design-system/screen/Screen';
import { useAppRoute } from '../../navigation/routes';
import { DepositScreenBottomSheet } from './details/DepositScreenBottomSheet';
import { depositKey, useDepositHistory } from './useDepositHistory';
import { useOpenDeposit } from './useOpenDeposit';
import { useOpenedRecord } from './useOpenedRecord';
import { WalletHistoryList } from './WalletHistoryList';

const PAGE_SIZE = 5;

export function DepositHistory() {
  const { currency } = useAppRoute<'DepositHistoryScreen'>().params;
  // The rest object carries the status and refresh used by the list and goes on to the sheet as a
  // whole; deposits and loadDeposits are taken out of it.
  const { deposits, loadDeposits, ...history } = useDepositHistory(currency, PAGE_SIZE);
  const [opened, open] = useOpenedRecord(deposits, depositKey);
  const openDeposit = useOpenDeposit(open);
  return (
    <Screen>
      <WalletHistoryList
        rows={deposits}
        keyOf={depositKey}
        status={history.status}
        loadMore={loadDeposits}
        refresh={history.refresh}
        onPress={openDeposit}
        isDeposit
      />
      <DepositScreenBottomSheet transaction={opened} onDismiss={() => open(undefined)} history={history} />
    </Screen>
  );
}
