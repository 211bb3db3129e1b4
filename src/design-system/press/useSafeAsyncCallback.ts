import { type DependencyList, useCallback, useRef } from 'react';
import { useAsyncCallback } from './useAsyncCallback';

/**
 * For buttons: a call does nothing while the one before is busy, as with the second press of a double press. It never
 * rejects, and then resolves nothing.
 */
export function useSafeAsyncCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Promise<Result>,
  dependencies?: DependencyList,
): [call: (...args: Args) => Promise<Result | undefined>, isBusy: boolean, error: unknown] {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what its callback depends on
  const [call, isBusy, error] = useAsyncCallback(callback, dependencies);
  // The state alone would only hold back what comes after the next render
  const isTaken = useRef(false);
  const safeCall = useCallback(
    async (...args: Args) => {
      if (isTaken.current) return undefined;
      isTaken.current = true;
      try {
        return await call(...args);
      } catch (reason) {
        // What the exchange refuses is reported elsewhere. An error of the app's own is a fault.
        if (reason instanceof Error) console.error(reason);
        return undefined;
      } finally {
        isTaken.current = false;
      }
    },
    [call],
  );
  return [safeCall, isBusy, error];
}
