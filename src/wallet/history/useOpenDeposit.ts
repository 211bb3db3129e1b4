/*
 * Decides what a press on a deposit opens. A deposit with missing information leads to the form on
 * another screen, any other to the caller's details.
 */
import type { DepositRecord } from '../../api-client/types/wallet';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { mapDepositStateToStatus } from '../depositStatus';

/** Opens a deposit's details, or the form for its missing information. */
export function useOpenDeposit(showDetails: (deposit: DepositRecord) => void) {
  const navigation = useAppNavigation();
  return (deposit: DepositRecord) => {
    const { currency, state: depositState, clearance_state: clearanceState } = deposit;
    // The status is derived from both the deposit's state and its clearance state.
    const isMissingInfo = mapDepositStateToStatus({ depositState, clearanceState }) === 'missing_info';
    if (isMissingInfo) navigation.navigate(Screens.DepositMissingInfo, { currency, deposit });
    else showDetails(deposit);
  };
}
