import { useCallback, useEffect, useRef } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { LinkedBrokerChanges, LinkedBrokerRecord } from '../api-client/types/brokers';
import { usePrevious } from '../design-system/layout/usePrevious';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useLoaded } from '../live/useLoaded';
import type { LoadStatus } from '../store/LoadStatus';
import { useActions, useIsUnderWay } from './actions/ActionsContext';
import { useIsUserLive } from './useIsUserLive';

type LinkedBrokers = {
  linkedBrokers: LinkedBrokerRecord[];
  isLoading: boolean;
  status: LoadStatus;
  /** Resolves false after a failure. By then the user knows the reason, and the list has been reloaded. */
  editBroker: (changes: LinkedBrokerChanges) => Promise<boolean>;
  /** Empties the list and loads it again. */
  refresh: () => void;
};

const NONE: LinkedBrokerRecord[] = [];

/**
 * The user's brokers, loaded each time the screen gains focus, the user returns to the app or the connection is back.
 */
export function useLinkedBrokers(): LinkedBrokers {
  const client = useZolvantClient();
  const { act } = useActions();
  const {
    value: linkedBrokers = NONE,
    isLoading,
    status,
    reload,
    change,
  } = useLoaded(async () => (await client.getLinkedBrokers()).links, [client], {
    failure: 'The brokers were not loaded',
    isPrivate: true,
  });

  const isLive = useIsUserLive();
  useIsomorphicEffect(() => {
    if (isLive) void reload();
  }, [isLive, reload]);

  // The change may have been started by an earlier instance of this screen, or by another one
  const isChanging = useIsUnderWay('editBroker');
  const wasChanging = usePrevious(isChanging);
  const isOwnChange = useRef(false);
  useEffect(() => {
    if (wasChanging && !isChanging && !isOwnChange.current) void reload();
  }, [wasChanging, isChanging, reload]);

  const editBroker = useCallback(
    async (changes: LinkedBrokerChanges) => {
      isOwnChange.current = true;
      const { status } = await act({
        key: `editBroker/${changes.broker_code}`,
        request: async (params: LinkedBrokerChanges) => {
          // An edit sets everything at once: the other settings stay as they are now, not as shown, since the user may
          // have changed them on another device
          const { links } = await client.getLinkedBrokers();
          const latest = links.find(({ broker_code }) => broker_code === params.broker_code);
          const { confirmations_shared, confirmations_required, state }: Partial<LinkedBrokerRecord> = latest ?? {};
          const settings = { confirmations_shared, confirmations_required, state };
          const answer = await client.editLinkedBroker({ ...settings, ...params });
          // Here, while the key still blocks the next change, which starts from what the list shows
          if (answer) {
            change((brokers) =>
              brokers?.map((broker) =>
                broker.broker_code === params.broker_code ? { ...broker, ...latest, ...params } : broker,
              ),
            );
          }
          return answer;
        },
        params: changes,
        reload,
      });
      isOwnChange.current = false;
      // The link may have been changed elsewhere meanwhile
      if (status === 'refused') await reload();
      return status === 'done';
    },
    [client, act, reload, change],
  );

  const refresh = useCallback(() => {
    change(() => undefined);
    void reload();
  }, [change, reload]);

  return { linkedBrokers, isLoading, status, editBroker, refresh };
}
