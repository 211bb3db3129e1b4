import { type DependencyList, useCallback, useState } from 'react';

type AsyncCallback<Args extends unknown[], Result> = [
  call: (...args: Args) => Promise<Result>,
  /** From a call until its promise settles. */
  isBusy: boolean,
  /** The last error. A later success doesn't clear it. */
  error: unknown,
];

/**
 * Tracks whether an asynchronous callback is running. Like with `useCallback`, the returned function stays the same
 * until one of the dependencies changes.
 */
export function useAsyncCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Promise<Result>,
  dependencies?: DependencyList,
): AsyncCallback<Args, Result> {
  const [isBusy, setIsBusy] = useState(false);
  const [error, setError] = useState<unknown>();

  const run = async (...args: Args) => {
    setIsBusy(true);
    try {
      return await callback(...args);
    } catch (reason) {
      setError(() => reason);
      throw reason;
    } finally {
      setIsBusy(false);
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what its callback depends on
  const call = useCallback(run, dependencies as DependencyList);
  return [call, isBusy, error];
}
