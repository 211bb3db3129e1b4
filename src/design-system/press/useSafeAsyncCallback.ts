import { type DependencyList, useCallback, useRef } from 'react';
import { useAsyncCallback } from './useAsyncCallback';

/**
 * For buttons: ignores calls while the previous one is running, e.g. on a double tap. Never rejects; a failed call
 * resolves to undefined.
 */
export function useSafeAsyncCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Promise<Result>,
  dependencies?: DependencyList,
): [call: (...args: Args) => Promise<Result | undefined>, isBusy: boolean, error: unknown] {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what its callback depends on
  const [call, isBusy, error] = useAsyncCallback(callback, dependencies);
  // A ref, since the state only changes with the next render
  const isRunning = useRef(false);
  const safeCall = useCallback(
    async (...args: Args) => {
      if (isRunning.current) return undefined;
      isRunning.current = true;
      try {
        return await call(...args);
      } catch (reason) {
        // Refusals by the exchange are reported elsewhere. An `Error` is a fault of the app.
        if (reason instanceof Error) console.error(reason);
        return undefined;
      } finally {
        isRunning.current = false;
      }
    },
    [call],
  );
  return [safeCall, isBusy, error];
}
