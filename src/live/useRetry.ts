import { useLayoutEffect, useRef } from 'react';
import { isCredentialsRefusal } from '../api-client/connection/apiErrors.ts';
import { claimReport } from '../errors/failureReports';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import type { useLoaded } from './useLoaded';

const FIRST_PAUSE_MS = 5_000;
const LONGEST_PAUSE_MS = 60_000;

/** Repeats a failed load, with growing pauses, for what the user can't do without. Not if the exchange refuses it for good. */
export function useRetry({
  error,
  isLoading,
  reload,
}: Pick<ReturnType<typeof useLoaded>, 'error' | 'isLoading' | 'reload'>) {
  const isDue = error !== undefined && !isLoading && !isCredentialsRefusal(error);
  const isRetry = useRef(false);
  const retries = useRef(0);

  useIsomorphicEffect(() => {
    if (!isDue) return;
    const retry = () => {
      isRetry.current = true;
      retries.current += 1;
      void reload();
    };
    const timer = setTimeout(retry, Math.min(FIRST_PAUSE_MS * 2 ** retries.current, LONGEST_PAUSE_MS));
    return () => clearTimeout(timer);
  }, [isDue, reload]);

  useLayoutEffect(() => {
    // The user has read of the first failure
    if (isRetry.current) void claimReport(error);
    isRetry.current = false;
    if (error === undefined) retries.current = 0;
  }, [error]);
}
