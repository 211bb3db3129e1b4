import { useSubaccounts } from '../../session/useSubaccounts';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';

/** The account record whose proof id identifies the user's entries in the snapshots. */
export function useProofOfReservesAccountData() {
  const { subaccounts, initSubaccounts } = useSubaccounts();
  const userId = useAppSelector(userIdSelector);
  return { accountData: subaccounts.find(({ id }) => id === userId), getAccountData: initSubaccounts };
}
