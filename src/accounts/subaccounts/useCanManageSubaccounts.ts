import { useAccountScopes } from '../../session/useAccountScopes';
import { useAppSelector } from '../../store/hooks';
import { accountTypeSelector } from '../../store/selectors/userSelectors';

/** Whether this login may rename and remove accounts. */
export function useCanManageSubaccounts(): boolean {
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const { account } = useAccountScopes();
  return isMain && account.write;
}
