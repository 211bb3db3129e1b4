import { useEffect, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { AccountSummaryRecord } from '../api-client/types/account.ts';
import { renderTogether } from '../live/renderTogether';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { usernameSelector } from '../store/selectors/userSelectors';
import { userActions } from '../store/user/userSlice';
import { useIsUserLive } from './useIsUserLive';

const PORTFOLIO = 'user.portfolio.any';
/** ms in which the first reports of all currencies come. Shown one by one, they would push the home screen about. */
const FIRST_REPORTS = 150;

/** Keeps the user's balances current. `isLoaded` from the first report on. */
export function usePortfolio(): { isLoaded: boolean } {
  const client = useZolvantClient();
  const dispatch = useAppDispatch();
  const isLive = useIsUserLive();
  const username = useAppSelector(usernameSelector);
  const [isLoaded, setIsLoaded] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another user may have other rights
  useEffect(() => {
    if (!isLive) return;
    // The exchange reports each currency by itself, and each update of the store costs every screen
    const waiting: AccountSummaryRecord[] = [];
    const apply = renderTogether(() => {
      dispatch(userActions.updatePortfolio(waiting.splice(0)));
      setIsLoaded(true);
    });
    let firstReports: ReturnType<typeof setTimeout> | undefined;
    let areComplete = false;
    const unsubscribe = client.subscribe<AccountSummaryRecord>(PORTFOLIO, ({ data }) => {
      waiting.push(data);
      if (areComplete) return apply();
      firstReports ??= setTimeout(() => {
        areComplete = true;
        apply();
      }, FIRST_REPORTS);
    });
    return () => {
      unsubscribe();
      clearTimeout(firstReports);
      apply.cancel();
    };
  }, [client, dispatch, isLive, username]);

  return { isLoaded };
}
