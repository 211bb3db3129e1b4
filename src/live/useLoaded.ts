import { type DependencyList, useCallback } from 'react';
import type { ZolvantClient } from '../api-client/client/ZolvantClient.ts';
import { describeError } from '../api-client/connection/apiErrors.ts';
import { useOwnedFields } from './useOwnedState';

type State<Value> = {
  /** Missing until the first answer. */
  value?: Value;
  isLoading: boolean;
  /** Why the latest load failed. */
  error?: unknown;
  latestLoad?: object;
};

type Options = {
  /** What a failure is reported as: "The brokers were not loaded". */
  failure: string;
  report?: (failure: string, error: unknown) => void;
  /** The value is about the logged-in user: without one, nothing loads. */
  isPrivate?: boolean;
  /** Names fewer things than the dependencies if the value may stay while it loads for another of them. */
  belongsTo?: DependencyList;
};

export const logFailure = (failure: string, error: unknown) => console.error(`${failure}:`, describeError(error));

/**
 * A value that the exchange gives on request. The caller says when, for example at each gain of the focus:
 *
 *     const { value, reload } = useLoaded((client) => client.getFees({ currency }), [currency], { failure });
 *     useIsomorphicEffect(() => void reload(), [reload]);
 *
 * The value belongs to the client and the dependencies: it is gone when one changes, and late answers fall away. A
 * failed load keeps what there was.
 */
export function useLoaded<Value>(
  load: (client: ZolvantClient, before: Value | undefined) => Promise<Value | undefined>,
  dependencies: DependencyList,
  { failure, report = logFailure, isPrivate, belongsTo = dependencies }: Options,
) {
  const [state, owned] = useOwnedFields<State<Value>>({ isLoading: false }, belongsTo, isPrivate);

  /** Never rejects; resolves false after a failure. Only the latest load counts. */
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what it loads for
  const reload = useCallback(async (): Promise<boolean> => {
    const { client, hasOwner, isShown, get, set } = owned;
    if (!hasOwner) return true;
    const latestLoad = {};
    const isWanted = () => isShown() && get().latestLoad === latestLoad;
    set({ latestLoad, isLoading: true });
    try {
      const next = await load(client, get().value);
      if (next === undefined || next === null) throw new Error('The answer was empty');
      if (isWanted()) set({ value: next, isLoading: false, error: undefined });
      return true;
    } catch (reason) {
      if (!isWanted()) return true;
      set({ isLoading: false, error: reason });
      report(failure, reason);
      return false;
    }
  }, [owned, ...dependencies]);

  /** For what the app changed at the exchange itself. A load under way may not know of it, and starts again. */
  const change = useCallback(
    (toNext: (before: Value | undefined) => Value | undefined) => {
      const { get, set } = owned;
      set({ value: toNext(get().value) });
      if (get().isLoading) void reload();
    },
    [owned, reload],
  );

  return {
    // Read where they are used: what a caller leaves out doesn't render it again
    get value() {
      return state.value;
    },
    get isLoading() {
      return state.isLoading;
    },
    get error() {
      return state.error;
    },
    reload,
    change,
  };
}
