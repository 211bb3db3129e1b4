import { type DependencyList, useMemo, useSyncExternalStore } from 'react';
import type { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';

/** Holds the state of one owner. */
type OwnedState<State> = {
  client: ZolvantClient;
  /** False for private state while nobody is logged in: a request would wait for a login. */
  hasOwner: boolean;
  /** False once the owner has changed or the component has gone. */
  isShown: () => boolean;
  get: () => State;
  set: (changes: Partial<State>) => void;
};

/**
 * State that belongs to the client, to the dependencies and, if private, to the logged-in user. When one of them
 * changes, it starts afresh, so what arrives late for the old ones never shows.
 */
export function useOwnedState<State extends object>(
  initial: State,
  dependencies: DependencyList,
  isPrivate?: boolean,
): [State, OwnedState<State>] {
  const owned = useOwned(initial, dependencies, isPrivate);
  return [useSyncExternalStore(owned.subscribe, owned.get), owned];
}

/** As `useOwnedState`, for a component that may read only some of the fields: no other ones render it again. */
export function useOwnedFields<State extends object>(
  initial: State,
  dependencies: DependencyList,
  isPrivate?: boolean,
): [Readonly<State>, OwnedState<State>] {
  const owned = useOwned(initial, dependencies, isPrivate);
  const [fields, getRendered] = useMemo(() => {
    /** As they were rendered, or read for the first time, which may be long after the first render. */
    const read = new Map<PropertyKey, unknown>();
    let rendered = {};
    const fields = new Proxy(owned.get(), {
      get(_, field) {
        const value = Reflect.get(owned.get(), field);
        if (!read.has(field)) read.set(field, value);
        return value;
      },
    });
    const getRendered = () => {
      const state = owned.get();
      for (const [field, value] of read) {
        const present = Reflect.get(state, field);
        if (present === value) continue;
        read.set(field, present);
        rendered = {};
      }
      return rendered;
    };
    return [fields, getRendered];
  }, [owned]);
  useSyncExternalStore(owned.subscribe, getRendered);
  return [fields, owned];
}

function useOwned<State extends object>(initial: State, dependencies: DependencyList, isPrivate = false) {
  const client = useZolvantClient();
  const userId = useAppSelector((state) => (isPrivate ? userIdSelector(state) : undefined));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what its state belongs to
  return useMemo(() => {
    let state = initial;
    const listeners = new Set<() => void>();
    return {
      client,
      hasOwner: userId !== 0,
      isShown: () => listeners.size > 0,
      get: () => state,
      set: (changes: Partial<State>) => {
        state = { ...state, ...changes };
        for (const listener of listeners) listener();
      },
      subscribe: (listener: () => void) => {
        listeners.add(listener);
        return () => void listeners.delete(listener);
      },
    };
  }, [client, userId, ...dependencies]);
}
