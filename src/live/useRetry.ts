import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext } from 'react';
import {
  errorReason,
  isCredentialsRefusal,
  isNoAnswerError,
  isNotFoundError,
  isNotImplementedError,
  isSessionLostError,
  isZolvantError,
} from '../api-client/connection/apiErrors.ts';
import { hasFocus } from './followFocus';

const FIRST_PAUSE_MS = 5_000;
const LONGEST_PAUSE_MS = 60_000;

type Failure = {
  error: unknown;
  /** How many loads in a row failed before this one. */
  failuresBefore: number;
  /** False once a newer load has started, or the data are no longer shown. */
  isWanted: () => boolean;
  retry: () => void;
};

/** Whether the same request would be refused again, whenever it is sent. */
const isFinal = (error: unknown) =>
  !isSessionLostError(error) && (isCredentialsRefusal(error) || isNotImplementedError(error) || isNotFoundError(error));

const isConnectionLost = (error: unknown) =>
  isNoAnswerError(error) && isZolvantError(error) && errorReason(error) === 'connection_lost';

function pauseAfter({ error, failuresBefore }: Failure): number {
  // No pause: the request itself waits for the connection, and is sent as soon as that is back
  if (isConnectionLost(error) && failuresBefore === 0) return 0;
  return Math.min(FIRST_PAUSE_MS * 2 ** failuresBefore, LONGEST_PAUSE_MS);
}

/** Retries failed loads, with growing pauses, while the caller's screen has focus. */
export function useRetry(): (failure: Failure) => void {
  const navigation = useContext(NavigationContext);
  return useCallback(
    (failure) => {
      if (isFinal(failure.error)) return;
      const pauseMs = pauseAfter(failure);
      const wait = (ms: number) => {
        setTimeout(() => {
          if (!failure.isWanted()) return;
          if (!navigation || hasFocus(navigation)) failure.retry();
          else wait(FIRST_PAUSE_MS);
        }, ms);
      };
      wait(pauseMs);
    },
    [navigation],
  );
}
