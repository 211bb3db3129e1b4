import { useEffect, useState } from 'react';
import type { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { BlockRfqRecord } from '../api-client/types/blockRfq.ts';
import { claimReport } from '../errors/failureReports';
import { loadWithRetry } from '../live/loadWithRetry';
import { throttle } from '../live/throttle';
import { useAppSelector, useAppStore } from '../store/hooks';
import { isUserConnectedSelector } from '../store/selectors/inventorySelectors';
import { usernameSelector } from '../store/selectors/userSelectors';
import type { AppDispatch } from '../store/store';
import { initializeUserData, type UserLoad } from '../store/thunks/initializeUserData';
import type { UserChanges } from '../store/user/UserState';
import { userActions } from '../store/user/userSlice';
import { useIsUserLive } from './useIsUserLive';

export const USER_CHANGES = 'user.changes.any.any.100ms';
const BLOCK_RFQS = 'block_rfq.taker.any';
const APPLY_INTERVAL_MS = 1000;

/** Loads the user's data whenever the app can show them again, what fails until it succeeds, and keeps orders, positions and Block RFQs current. */
export function useUserData(): { isLoaded: boolean } {
  const client = useZolvantClient();
  const store = useAppStore();
  const { dispatch } = store;
  const isLive = useIsUserLive();
  const username = useAppSelector(usernameSelector);
  const [isLoaded, setIsLoaded] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another user's data are loaded again
  useEffect(() => {
    if (!isLive) return;
    let isReleased = false;
    const load = () => {
      let missing: UserLoad[] | undefined;
      const loadMissing = async () => {
        // what changes between the answer and the first notification would be missed
        await client.subscriptionManagers.settled(USER_CHANGES);
        if (isReleased) return;
        missing = await dispatch(initializeUserData(true, missing, missing && claimReport));
        setIsLoaded(true);
        // What a break cuts off loads again with the next connection
        const isConnected = isUserConnectedSelector(store.getState());
        if (missing.length > 0 && isConnected) throw new Error(missing.join(', '));
      };
      return loadWithRetry(client.timer, "Refreshing the user's data", loadMissing, () => !isReleased);
    };
    const releases = [
      followChanges(client, dispatch, USER_CHANGES, (changes: UserChanges) => changes, load),
      followChanges(client, dispatch, BLOCK_RFQS, (rfq: BlockRfqRecord) => ({ blockRfqs: [rfq] }), load),
    ];
    void load();
    return () => {
      isReleased = true;
      for (const release of releases) release();
    };
  }, [client, store, dispatch, isLive, username]);

  return { isLoaded };
}

/**
 * Applies the first notification after a quiet time at once and then all that came within a second together, in their
 * order. The release drops those that wait, because a load follows before the data are shown again. `onResumed` comes
 * after a time without notifications.
 */
function followChanges<Data>(
  client: ZolvantClient,
  dispatch: AppDispatch,
  channel: string,
  toChanges: (data: Data) => UserChanges,
  onResumed: () => void,
): () => void {
  let waiting: UserChanges[] = [];
  const apply = throttle(() => {
    const changes = waiting;
    waiting = [];
    dispatch(userActions.applyUserChanges(changes));
  }, APPLY_INTERVAL_MS);
  const listener = ({ data }: { data: Data | null }) => {
    // It would take all others of its second with it
    if (!data) return;
    waiting.push(toChanges(data));
    apply();
  };
  client.subscribe(channel, listener, { onResumed });
  return () => {
    client.unsubscribe(channel, listener);
    apply.cancel();
  };
}
