import { useLayoutEffect, useRef } from 'react';
import { isCredentialsRefusal } from '../api-client/connection/apiErrors.ts';
import { claimReport } from '../errors/failureReports';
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
  const isRetry = useRef(false);

  useIsomorphicEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => {
      isRetry.current = true;
      void reload();
    }, RETRY_MS);
    return () => clearTimeout(timer);
  }, [isDue, reload]);

  useLayoutEffect(() => {
    // The user has read of the first failure
    if (isRetry.current) void claimReport(error);
    isRetry.current = false;
  }, [error]);
}
