import { errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { SubaccountRecord } from '../../api-client/types/account';
import { t } from '../../i18n/translate';
import { useActions } from '../../session/actions/ActionsContext';
import { useAppDispatch } from '../../store/hooks';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { useToast } from '../../store/toasts/useToast';
import { useSwitchAccounts } from '../useSwitchAccounts';
import { COOLDOWN_MS, subaccountActions } from './subaccountActions';

const PRICE_INTERVAL_MS = 5_000;

type Account = Pick<SubaccountRecord, 'id' | 'username'>;

/** The user's accounts, with the functions to rename and remove them. Errors are shown to the user. */
export function useSubaccountManagement() {
  const client = useZolvantClient();
  const dispatch = useAppDispatch();
  const { act } = useActions();
  const { showToast } = useToast();
  const { setSubaccounts, ...list } = useSwitchAccounts({ interval: PRICE_INTERVAL_MS });
  const { initSubaccounts } = list;

  const removeSubaccount = async ({ id, username }: Account): Promise<void> => {
    const { status } = await act({
      key: subaccountActions.remove,
      cooldownMs: COOLDOWN_MS,
      request: client.removeSubaccount,
      params: { subaccount_id: id },
      reload: initSubaccounts,
      explainRefusal: (error) =>
        isZolvantError(error) && errorReason(error) === 'already_removed'
          ? t('SubaccountsScreen.notExisting', { username })
          : undefined,
    });
    if (status !== 'done') return;
    setSubaccounts((accounts) => accounts.filter((account) => account.id !== id));
    showToast({ variant: 'system', bottomText: t('SubaccountsScreen.removed', { username }) });
  };

  const handleChangeNickname = async ({ id, username }: Account, name: string): Promise<void> => {
    const { status } = await act({
      key: subaccountActions.rename,
      request: (params: { sid: number; name: string }) =>
        dispatch(userAsyncActions.changeSubaccountName(params)).unwrap(),
      params: { sid: id, name },
      // Other screens show the name of the current account, too
      reload: () => Promise.all([initSubaccounts(), dispatch(userAsyncActions.fetchAccountSummary())]),
      explainRefusal: (error) =>
        isZolvantError(error) && error.message === 'unauthorized'
          ? t('SubaccountsScreen.notExisting', { username })
          : undefined,
    });
    if (status !== 'done') return;
    setSubaccounts((accounts) =>
      accounts.map((account) => (account.id === id ? { ...account, username: name } : account)),
    );
    const names = { oldUsername: username, newUsername: name };
    showToast({ variant: 'system', bottomText: t('ChangeNicknameBottomSheet.changed', names) });
  };

  return { ...list, removeSubaccount, handleChangeNickname };
}
