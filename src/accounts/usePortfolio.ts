import { useEffect, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { AccountSummaryRecord } from '../api-client/types/account';
import { renderTogether } from '../live/renderTogether';
import { useIsUserLive } from '../session/useIsUserLive';
import { useAppSelector, useAppStore } from '../store/hooks';
import { marginModelSelector, usernameSelector } from '../store/selectors/userSelectors';
import { userAsyncActions } from '../store/thunks/userAsyncActions';
import { userActions } from '../store/user/userSlice';

const PORTFOLIO = 'user.portfolio.any';
/** How long to collect the first reports, in ms. Shown one by one, they would make the home screen jump. */
const FIRST_REPORTS_MS = 150;

/** Keeps the user's balances in the store up to date. `isLoaded` is true from the first report on. */
export function usePortfolio(): { isLoaded: boolean } {
  const client = useZolvantClient();
  const store = useAppStore();
  const isLive = useIsUserLive();
  const username = useAppSelector(usernameSelector);
  const [isLoaded, setIsLoaded] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another user may have other rights
  useEffect(() => {
    if (!isLive) return;
    // The exchange reports each currency separately: batch them, as each store update re-renders every screen
    const waiting: AccountSummaryRecord[] = [];
    const apply = renderTogether(() => {
      const marginModel = marginModelSelector(store.getState());
      store.dispatch(userActions.updatePortfolio(waiting.splice(0)));
      // Changed on another device. The values that depend on it are only in the account summaries
      if (marginModel && marginModelSelector(store.getState()) !== marginModel) {
        void store.dispatch(userAsyncActions.fetchAccountSummary());
      }
      setIsLoaded(true);
    });
    let firstReports: ReturnType<typeof setTimeout> | undefined;
    let areComplete = false;
    const unsubscribe = client.subscribe<AccountSummaryRecord | null>(PORTFOLIO, ({ data }) => {
      if (!data) return;
      waiting.push(data);
      if (areComplete) return apply();
      firstReports ??= setTimeout(() => {
        areComplete = true;
        apply();
      }, FIRST_REPORTS_MS);
    });
    return () => {
      unsubscribe();
      clearTimeout(firstReports);
      apply.cancel();
    };
  }, [client, store, isLive, username]);

  return { isLoaded };
}
