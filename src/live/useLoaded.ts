import { type DependencyList, useCallback, useContext, useRef } from 'react';
import type { ZolvantClient } from '../api-client/client/ZolvantClient';
import { describeError } from '../api-client/connection/apiErrors';
import { claimReport } from '../errors/failureReports';
import type { LoadStatus } from '../store/LoadStatus';
import { AppCoveredContext } from './AppCoveredContext';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import { useOwnedFields } from './useOwnedState';
import { useRetry } from './useRetry';

type State<Value> = {
  /** Missing until the first answer. */
  value?: Value;
  isLoading: boolean;
  /** Why the latest load failed. */
  error?: unknown;
  latestLoad?: { startedAt: number };
};

/** A value that was requested this recently is taken for current. */
const CURRENT_MS = 2000;

type Options = {
  /** What a failure is reported as: "The brokers were not loaded". */
  failure: string;
  report?: (failure: string, error: unknown) => void;
  /** The value belongs to the logged-in user. Nothing loads while nobody is logged in. */
  isPrivate?: boolean;
  /** Fewer than the dependencies, if the value may stay on screen while it reloads for a change of the others. */
  belongsTo?: DependencyList;
  /** For loads whose failure is an answer in itself. */
  withoutRetry?: boolean;
};

export const logFailure = (failure: string, error: unknown) => console.error(`${failure}:`, describeError(error));

/**
 * A value loaded from the exchange. The caller says when, for example each time the screen gains focus:
 *
 *     const { value, reload } = useLoaded((client) => client.getFees({ currency }), [currency], { failure });
 *     useIsomorphicEffect(() => void reload(), [reload]);
 *
 * The value belongs to the client and the dependencies: it is cleared when one of them changes, and late answers are
 * dropped. A failed load keeps the previous value and is retried until it succeeds. After a lock or a long break, the
 * value loads again.
 */
export function useLoaded<Value>(
  load: (
    client: ZolvantClient,
    before: Value | undefined,
    /** Shows what has loaded before a failure, until a retry succeeds. */
    showPart: (part: Value) => void,
  ) => Promise<Value | undefined>,
  dependencies: DependencyList,
  { failure, report = logFailure, isPrivate, belongsTo = dependencies, withoutRetry }: Options,
) {
  const retryLater = useRetry();
  const [state, owned] = useOwnedFields<State<Value>>({ isLoading: false }, belongsTo, isPrivate);

  /** Never rejects; resolves false after a failure. Only the latest load counts. */
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what it loads for
  const reload = useCallback((): Promise<boolean> => {
    const { client, hasOwner, isShown, get, set } = owned;

    const attempt = async (failuresBefore: number): Promise<boolean> => {
      if (!hasOwner) return true;
      const latestLoad = { startedAt: Date.now() };
      const isWanted = () => isShown() && get().latestLoad === latestLoad;
      set({ latestLoad, isLoading: true });
      try {
        const next = await load(client, get().value, (value) => isWanted() && set({ value }));
        if (next === undefined || next === null) throw new Error('The answer was empty');
        if (isWanted()) set({ value: next, isLoading: false, error: undefined });
        return true;
      } catch (error) {
        if (!isWanted()) return true;
        set({ isLoading: false, error });
        if (failuresBefore === 0) report(failure, error);
        // The first failure has been reported; retries fail silently
        else void claimReport(error);
        const retry = () => void attempt(failuresBefore + 1);
        if (!withoutRetry) retryLater({ error, failuresBefore, isWanted, retry });
        return false;
      }
    };
    return attempt(0);
  }, [owned, retryLater, ...dependencies]);

  const isCovered = useContext(AppCoveredContext);
  const wasCovered = useRef(false);
  useIsomorphicEffect(() => {
    const isBack = wasCovered.current && !isCovered;
    wasCovered.current = isCovered;
    if (!isBack) return;
    // A moment later, because many callers load again by themselves when the connection is back
    setTimeout(() => {
      const { value, latestLoad } = owned.get();
      const ageMs = Date.now() - (latestLoad?.startedAt ?? 0);
      const isCurrent = ageMs >= 0 && ageMs < CURRENT_MS;
      if (value !== undefined && !isCurrent && owned.isShown()) void reload();
    });
  }, [isCovered, owned, reload]);

  /**
   * Applies what the app has changed at the exchange. A load in progress starts again, as it may have missed the
   * change.
   */
  const change = useCallback(
    (toNext: (before: Value | undefined) => Value | undefined) => {
      const { get, set } = owned;
      set({ value: toNext(get().value) });
      if (get().isLoading) void reload();
    },
    [owned, reload],
  );

  return {
    // Getters, so that a component renders again only for the fields that it reads
    get value() {
      return state.value;
    },
    get isLoading() {
      return state.isLoading;
    },
    get error() {
      return state.error;
    },
    get status(): LoadStatus {
      // Without a login there is nothing private to load
      if (state.value !== undefined || !owned.hasOwner) return 'loaded';
      return state.error === undefined ? 'loading' : 'failed';
    },
    reload,
    change,
  };
}
