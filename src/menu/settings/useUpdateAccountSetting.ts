/*
 * Returns a function that asks the exchange to change one login setting of the account, tracks the
 * attempt, and waits for the outcome.
 */
import type { AccountSettingsRecord } from '../../api-client/types/account';
import { useActions } from '../../session/actions/ActionsContext';
import { useAppDispatch } from '../../store/hooks';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { useAnalytics } from '../../tracking/AnalyticsContext';

type Change = 'google_login' | 'apple_login';

/** Changes a setting that the exchange stores for the account. Resolves once the outcome is known. */
export function useUpdateAccountSetting() {
  const dispatch = useAppDispatch();
  const { act } = useActions();
  const analytics = useAnalytics();

  return async (change: Change, newValue: boolean): Promise<void> => {
    // Not awaited yet, so the event below is tracked while the request is still pending, whether
    // or not it succeeds later.
    const outcome = act({
      key: `accountSettings/${change}`,
      // A dispatched async thunk resolves even when it fails; unwrap makes the failure reject, so
      // that act can notice it.
      request: (changes: Partial<AccountSettingsRecord>) =>
        dispatch(userAsyncActions.setAccountSettings(changes)).unwrap(),
      params: { [change]: newValue },
      reload: () => dispatch(userAsyncActions.fetchAccountSettings()),
    });
    analytics.trackEvent('account_settings_changed', { change, newValue });
    await outcome;
  };
}
