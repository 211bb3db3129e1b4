import { useCallback } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useAppStore } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { userActions } from '../store/user/userSlice';

/** Reloads the balance of one currency, as the exchange may report it late after a reconnect. */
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
