import { type Dispatch, type SetStateAction, useCallback } from 'react';
import type { SubaccountRecord } from '../api-client/types/account';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useLoaded } from '../live/useLoaded';
import type { LoadStatus } from '../store/LoadStatus';
import { useIsUserLive } from './useIsUserLive';

type Subaccounts = {
  /** The main account comes first. */
  subaccounts: SubaccountRecord[];
  status: LoadStatus;
  /** Reloads the list. */
  initSubaccounts: () => Promise<boolean>;
  setSubaccounts: Dispatch<SetStateAction<SubaccountRecord[]>>;
};

const NONE: SubaccountRecord[] = [];

/**
 * The user's main account and subaccounts, loaded each time the screen gains focus, the user returns to the app or the
 * connection is back.
 */
export function useSubaccounts({ withPortfolio = false }: { withPortfolio?: boolean } = {}): Subaccounts {
  const {
    value: subaccounts = NONE,
    status,
    reload: initSubaccounts,
    change,
  } = useLoaded((client) => client.getSubaccounts({ with_portfolio: withPortfolio }), [withPortfolio], {
    failure: 'The subaccounts were not loaded',
    isPrivate: true,
  });

  const isLive = useIsUserLive();
  useIsomorphicEffect(() => {
    if (isLive) void initSubaccounts();
  }, [isLive, initSubaccounts]);

  const setSubaccounts = useCallback(
    (next: SetStateAction<SubaccountRecord[]>) =>
      change((before = NONE) => (typeof next === 'function' ? next(before) : next)),
    [change],
  );

  return { subaccounts, status, initSubaccounts, setSubaccounts };
}
