import { useCallback, useState } from 'react';
import { describeError } from '../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { LinkedBrokerChanges, LinkedBrokerRecord } from '../api-client/types/brokers.ts';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useAppSelector } from '../store/hooks';
import { usernameSelector } from '../store/selectors/userSelectors';
import { useUserState } from './useUserState';

type LinkedBrokers = {
  linkedBrokers: LinkedBrokerRecord[];
  isLoading: boolean;
  /** Never fails; a refused change leaves the list as it was. */
  editBroker: (changes: LinkedBrokerChanges) => Promise<void>;
  /** Empties the list and loads it again. */
  refresh: () => void;
};

/** The user's brokers, loaded whenever the screen gains the focus. A failed load keeps those before. */
export function useLinkedBrokers(): LinkedBrokers {
  const client = useZolvantClient();
  const [linkedBrokers, setLinkedBrokers] = useUserState<LinkedBrokerRecord[]>([]);
  const [isLoading, setIsLoading] = useState(false);

  const load = useCallback(async () => {
    setIsLoading(true);
    try {
      const { links } = await client.getLinkedBrokers();
      setLinkedBrokers(links);
    } catch (error) {
      console.error('The brokers were not loaded:', describeError(error));
    }
    setIsLoading(false);
  }, [client, setLinkedBrokers]);

  const username = useAppSelector(usernameSelector);
  useIsomorphicEffect(() => {
    // without a login the request would wait for one
    if (username) void load();
  }, [load, username]);

  const editBroker = useCallback(
    async (changes: LinkedBrokerChanges) => {
      try {
        await client.editLinkedBroker(changes);
        setLinkedBrokers((brokers) =>
          brokers.map((broker) => (broker.broker_code === changes.broker_code ? { ...broker, ...changes } : broker)),
        );
      } catch (error) {
        console.error('The broker was not changed:', describeError(error));
      }
    },
    [client, setLinkedBrokers],
  );

  const refresh = useCallback(() => {
    setLinkedBrokers([]);
    void load();
  }, [load, setLinkedBrokers]);

  return { linkedBrokers, isLoading, editBroker, refresh };
}
