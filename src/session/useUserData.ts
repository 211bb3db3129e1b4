import { useEffect, useState } from 'react';
import type { ZolvantClient } from '../api-client/client/ZolvantClient';
import { withoutNulls } from '../api-client/methods/blockTrades';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { BlockRfqRecord } from '../api-client/types/blockRfq';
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

/**
 * Loads the user's data each time the app becomes active or reconnects, retries what fails, and keeps orders, positions
 * and Block RFQs current.
 */
export function useUserData(): { isLoaded: boolean } {
  const client = useZolvantClient();
  const store = useAppStore();
  const { dispatch } = store;
  const isLive = useIsUserLive();
  const username = useAppSelector(usernameSelector);
  const [isLoaded, setIsLoaded] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of user loads again
  useEffect(() => {
    if (!isLive) return;
    let isReleased = false;
    const onLoaded = (load: UserLoad) => {
      if (load === 'fetchOrders' && !isReleased) dispatch(userActions.setAreOrdersCurrent(true));
    };
    const load = () => {
      let missing: UserLoad[] | undefined;
      const loadMissing = async () => {
        // Subscribe first, or changes between the answer and the first notification would be missed
        await client.subscriptionManagers.settled(USER_CHANGES);
        if (isReleased) return;
        missing = await dispatch(initializeUserData(true, missing, missing && claimReport, onLoaded));
        setIsLoaded(true);
        // What a break cuts off loads again with the next connection
        const isConnected = isUserConnectedSelector(store.getState());
        if (missing.length > 0 && isConnected) throw new Error(missing.join(', '));
      };
      return loadWithRetry(client.timer, "Refreshing the user's data", loadMissing, () => !isReleased);
    };
    const releases = [
      followChanges(client, dispatch, USER_CHANGES, (changes: UserChanges) => changes, load),
      followChanges(client, dispatch, BLOCK_RFQS, (rfq: BlockRfqRecord) => ({ blockRfqs: [withoutNulls(rfq)] }), load),
    ];
    void load();
    return () => {
      isReleased = true;
      dispatch(userActions.setAreOrdersCurrent(false));
      for (const release of releases) release();
    };
  }, [client, store, dispatch, isLive, username]);

  return { isLoaded };
}

/**
 * Applies a channel's notifications to the store, at most once a second: the first one at once, those that follow
 * within the second together. The returned function unsubscribes and drops those still waiting, since a load follows
 * before the data show again. `onResumed` is called when notifications may have been missed.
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
    // A null would make the whole batch fail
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
