import { useEffect, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { AccountSummaryRecord } from '../api-client/types/account.ts';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { usernameSelector } from '../store/selectors/userSelectors';
import { userActions } from '../store/user/userSlice';
import { useIsUserLive } from './useIsUserLive';

const PORTFOLIO = 'user.portfolio.any';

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
    return client.subscribe<AccountSummaryRecord>(PORTFOLIO, ({ data }) => {
      dispatch(userActions.updatePortfolio(data));
      setIsLoaded(true);
    });
  }, [client, dispatch, isLive, username]);

  return { isLoaded };
}
