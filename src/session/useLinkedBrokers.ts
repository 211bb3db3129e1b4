import { useCallback } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { LinkedBrokerChanges, LinkedBrokerRecord } from '../api-client/types/brokers.ts';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useLoaded } from '../live/useLoaded';
import { useActions } from './actions/ActionsContext';

type LinkedBrokers = {
  linkedBrokers: LinkedBrokerRecord[];
  isLoading: boolean;
  /** Resolves whether the exchange has carried it out. If not, the user knows why and the list shows what holds. */
  editBroker: (changes: LinkedBrokerChanges) => Promise<boolean>;
  /** Empties the list and loads it again. */
  refresh: () => void;
};

const NONE: LinkedBrokerRecord[] = [];

/** The user's brokers, loaded whenever the screen gains the focus. */
export function useLinkedBrokers(): LinkedBrokers {
  const client = useZolvantClient();
  const { act } = useActions();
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
      const { status } = await act({
        key: `editBroker/${changes.broker_code}`,
        request: client.editLinkedBroker,
        params: changes,
        reload,
      });
      if (status !== 'done') return false;
      change((brokers) =>
        brokers?.map((broker) => (broker.broker_code === changes.broker_code ? { ...broker, ...changes } : broker)),
      );
      return true;
    },
    [client, act, reload, change],
  );

  const refresh = useCallback(() => {
    change(() => undefined);
    void reload();
  }, [change, reload]);

  return { linkedBrokers, isLoading, editBroker, refresh };
}
