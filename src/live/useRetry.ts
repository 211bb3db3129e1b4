import { isCredentialsRefusal } from '../api-client/connection/apiErrors.ts';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import type { useLoaded } from './useLoaded';

const RETRY_MS = 5000;

/** Repeats a failed load after a pause, for what the user can't do without. Not if the exchange refuses it for good. */
export function useRetry({
  error,
  isLoading,
  reload,
}: Pick<ReturnType<typeof useLoaded>, 'error' | 'isLoading' | 'reload'>) {
  const isDue = error !== undefined && !isLoading && !isCredentialsRefusal(error);
  useIsomorphicEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => void reload(), RETRY_MS);
    return () => clearTimeout(timer);
  }, [isDue, reload]);
}
