import { useCallback } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useAppStore } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { userActions } from '../store/user/userSlice';

/** Loads anew what the logged-in account has of a currency. After a break the exchange may be slow to report it. */
export function useReloadBalance(): (currency: string) => Promise<void> {
  const client = useZolvantClient();
  const store = useAppStore();
  return useCallback(
    async (currency) => {
      const summary = await client.getAccountSummaryByCurrency({ currency, extended: true });
      // Another user may have logged in meanwhile
      if (summary.id === userIdSelector(store.getState())) store.dispatch(userActions.updatePortfolio(summary));
    },
    [client, store],
  );
}
