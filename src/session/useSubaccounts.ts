import { type Dispatch, type SetStateAction, useCallback } from 'react';
import { describeError } from '../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { SubaccountRecord } from '../api-client/types/account.ts';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useAppSelector } from '../store/hooks';
import { usernameSelector } from '../store/selectors/userSelectors';
import { useUserState } from './useUserState';

type Subaccounts = {
  /** The main account comes first. */
  subaccounts: SubaccountRecord[];
  /** Loads them again. */
  initSubaccounts: () => Promise<void>;
  setSubaccounts: Dispatch<SetStateAction<SubaccountRecord[]>>;
};

/** The user's accounts, loaded whenever the screen gains the focus. A failed load keeps those before. */
export function useSubaccounts({ withPortfolio = false }: { withPortfolio?: boolean } = {}): Subaccounts {
  const client = useZolvantClient();
  const [subaccounts, setSubaccounts] = useUserState<SubaccountRecord[]>([]);

  const initSubaccounts = useCallback(async () => {
    try {
      setSubaccounts(await client.getSubaccounts({ with_portfolio: withPortfolio }));
    } catch (error) {
      console.error('The subaccounts were not loaded:', describeError(error));
    }
  }, [client, withPortfolio, setSubaccounts]);

  const username = useAppSelector(usernameSelector);
  useIsomorphicEffect(() => {
    // without a login the request would wait for one
    if (username) void initSubaccounts();
  }, [initSubaccounts, username]);

  return { subaccounts, initSubaccounts, setSubaccounts };
}
