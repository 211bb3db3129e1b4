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
} from '../api-client/connection/apiErrors';
import { useAppStore } from '../store/hooks';
import { isConnectedSelector } from '../store/selectors/inventorySelectors';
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

/**
 * Retries failed loads while the caller's screen has focus: as soon as the connection is back, and with growing pauses.
 */
export function useRetry(): (failure: Failure) => void {
  const navigation = useContext(NavigationContext);
  const store = useAppStore();
  return useCallback(
    (failure) => {
      if (isFinal(failure.error)) return;
      let timer: ReturnType<typeof setTimeout> | undefined;
      const wait = (ms: number) => {
        clearTimeout(timer);
        timer = setTimeout(() => {
          const isWanted = failure.isWanted();
          if (isWanted && navigation && !hasFocus(navigation)) return wait(FIRST_PAUSE_MS);
          stopFollowing();
          if (isWanted) failure.retry();
        }, ms);
      };
      let isConnected = isConnectedSelector(store.getState());
      const stopFollowing = store.subscribe(() => {
        const wasConnected = isConnected;
        isConnected = isConnectedSelector(store.getState());
        if (isConnected && !wasConnected) wait(0);
      });
      wait(pauseAfter(failure));
    },
    [navigation, store],
  );
}
