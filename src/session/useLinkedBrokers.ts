import { useCallback } from 'react';
import { describeError } from '../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { LinkedBrokerChanges, LinkedBrokerRecord } from '../api-client/types/brokers.ts';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useLoaded } from '../live/useLoaded';

type LinkedBrokers = {
  linkedBrokers: LinkedBrokerRecord[];
  isLoading: boolean;
  /** Never fails; a refused change leaves the list as it was. */
  editBroker: (changes: LinkedBrokerChanges) => Promise<void>;
  /** Empties the list and loads it again. */
  refresh: () => void;
};

const NONE: LinkedBrokerRecord[] = [];

/** The user's brokers, loaded whenever the screen gains the focus. */
export function useLinkedBrokers(): LinkedBrokers {
  const client = useZolvantClient();
  const {
    value: linkedBrokers = NONE,
    isLoading,
    reload,
    change,
  } = useLoaded(async () => (await client.getLinkedBrokers()).links, [client], {
    failure: 'The brokers were not loaded',
    isPrivate: true,
  });

  useIsomorphicEffect(() => void reload(), [reload]);

  const editBroker = useCallback(
    async (changes: LinkedBrokerChanges) => {
      try {
        await client.editLinkedBroker(changes);
        change((brokers) =>
          brokers?.map((broker) => (broker.broker_code === changes.broker_code ? { ...broker, ...changes } : broker)),
        );
      } catch (error) {
        console.error('The broker was not changed:', describeError(error));
      }
    },
    [client, change],
  );

  const refresh = useCallback(() => {
    change(() => undefined);
    void reload();
  }, [change, reload]);

  return { linkedBrokers, isLoading, editBroker, refresh };
}
