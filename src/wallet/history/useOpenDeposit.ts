import type { DepositRecord } from '../../api-client/types/wallet.ts';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { mapDepositStateToStatus } from '../depositStatus';

/** A press on a deposit shows its details, or asks for what the exchange wants to know of it. */
export function useOpenDeposit(showDetails: (deposit: DepositRecord) => void) {
  const navigation = useAppNavigation();
  return (deposit: DepositRecord) => {
    const { currency, state: depositState, clearance_state: clearanceState } = deposit;
    const isMissingInfo = mapDepositStateToStatus({ depositState, clearanceState }) === 'missing_info';
    if (isMissingInfo) navigation.navigate(Screens.DepositMissingInfo, { currency, deposit });
    else showDetails(deposit);
  };
}
