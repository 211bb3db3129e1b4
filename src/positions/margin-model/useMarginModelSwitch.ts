/*
 * Keeps a picked margin model until it is confirmed, then has the change carried out as an action
 * with its own key. The request changes the model, the reload writes the fetched account summaries
 * to the store, and the outcome decides whether the pick is cleared. A lock or a change of user
 * clears it too.
 */
import type { MarginModel } from '../../api-client/types/account';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import { useOwnedState } from '../../live/useOwnedState';
import { useActions, useIsUnderWay } from '../../session/actions/ActionsContext';
import { useOnLockOrUserChange } from '../../session/useOnLockOrUserChange';
import { useAppDispatch } from '../../store/hooks';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { userActions } from '../../store/user/userSlice';
import { shouldCloseSheet } from '../../trading/orders/shouldCloseSheet';

const KEY = 'marginModel';

/** Switches the account's margin model: `choose` picks one, `confirm` makes it the active one. */
export function useMarginModelSwitch(afterChangeModel?: () => void) {
  const dispatch = useAppDispatch();
  const { act } = useActions();
  const [{ pendingModel }, { set }] = useOwnedState<{ pendingModel?: MarginModel }>({}, [], true);
  const choose = (model: MarginModel | undefined) => set({ pendingModel: model });
  useOnLockOrUserChange(() => choose(undefined));

  const request = async (params: { margin_model: MarginModel }) =>
    (await dispatch(userAsyncActions.changeMarginModel(params)).unwrap()).response;
  const reload = async () => {
    const { summaries } = await dispatch(userAsyncActions.fetchAccountSummary()).unwrap();
    for (const summary of summaries) dispatch(userActions.updatePortfolio(summary));
  };

  const [confirm, isBusy] = useSafeAsyncCallback(async () => {
    if (!pendingModel) return;
    const outcome = act({ key: KEY, request, params: { margin_model: pendingModel }, reload });
    // Not awaited, so closing the sheet doesn't wait for this handler. A status other than 'done'
    // skips `afterChangeModel`.
    void outcome.then(({ status }) => status === 'done' && afterChangeModel?.());
    // Otherwise the pick stays, and the same model can be confirmed again.
    if (await shouldCloseSheet(outcome)) choose(undefined);
  });

  return { pendingModel, choose, confirm, isBusy, isUnderWay: useIsUnderWay(KEY) };
}
