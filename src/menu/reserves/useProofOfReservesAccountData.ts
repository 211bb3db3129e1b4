import { useSubaccounts } from '../../session/useSubaccounts';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';

/** With what the user finds his own entries in the snapshots. */
export function useProofOfReservesAccountData() {
  const { subaccounts, initSubaccounts } = useSubaccounts();
  const userId = useAppSelector(userIdSelector);
  return { accountData: subaccounts.find(({ id }) => id === userId), getAccountData: initSubaccounts };
}
