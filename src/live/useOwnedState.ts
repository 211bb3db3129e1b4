import { type DependencyList, useMemo, useSyncExternalStore } from 'react';
import type { ZolvantClient } from '../api-client/client/ZolvantClient';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';

/** State that belongs to one client, user and set of dependencies. */
type OwnedState<State> = {
  client: ZolvantClient;
  /** False for private state while nobody is logged in: don't send requests then, they would wait for a login. */
  hasOwner: boolean;
  /** False once the owner has changed or the component has unmounted. */
  isShown: () => boolean;
  get: () => State;
  set: (changes: Partial<State>) => void;
};

/**
 * State that belongs to the client, to the dependencies and, if private, to the logged-in user. It is reset when one of
 * them changes, so a late answer for the previous owner never shows.
 */
export function useOwnedState<State extends object>(
  initial: State,
  dependencies: DependencyList,
  isPrivate?: boolean,
): [State, OwnedState<State>] {
  const owned = useOwned(initial, dependencies, isPrivate);
  return [useSyncExternalStore(owned.subscribe, owned.get), owned];
}

/** Like `useOwnedState`, but the component renders again only for the fields that it has read. */
export function useOwnedFields<State extends object>(
  initial: State,
  dependencies: DependencyList,
  isPrivate?: boolean,
): [Readonly<State>, OwnedState<State>] {
  const owned = useOwned(initial, dependencies, isPrivate);
  const [fields, getRendered] = useMemo(() => {
    /** The fields that were read, with the values last rendered. A field may be read long after the first render. */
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
