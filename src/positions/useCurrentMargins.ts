import { isRejected } from '@reduxjs/toolkit';
import { useContext } from 'react';
import { IsPageInView } from '../design-system/tabs/IsPageInView';
import { claimReport } from '../errors/failureReports';
import { useIsomorphicEffect } from '../live/useIsomorphicEffect';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { useIsUserLive } from '../session/useIsUserLive';
import { useAppDispatch } from '../store/hooks';
import { userAsyncActions } from '../store/thunks/userAsyncActions';

const PAUSE_MS = 10_000;
/** All positions change with the first answer, which would slow down a screen that is just opening. */
const OPENING_MS = 1000;

/**
 * For a screen that shows margins and returns of positions. These move with the price, but the exchange reports a
 * position only when it is traded. So all positions are loaded again and again while the screen is in view.
 */
export function useCurrentMargins(hasPositions: boolean): void {
  const dispatch = useAppDispatch();
  const isLive = useIsUserLive();
  const { isLocked } = useLocalAuthState();
  const isPageInView = useContext(IsPageInView);
  const isInView = hasPositions && isPageInView && isLive && !isLocked;

  useIsomorphicEffect(() => {
    if (!isInView) return;
    let isOver = false;
    let hasFailed = false;
    const load = async () => {
      const answer = await dispatch(userAsyncActions.fetchPositions());
      // The user has been told about the first failure
      if (hasFailed && isRejected(answer)) void claimReport(answer.error);
      hasFailed = isRejected(answer);
      if (!isOver) timer = setTimeout(load, PAUSE_MS);
    };
    let timer = setTimeout(load, OPENING_MS);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [dispatch, isInView]);
}
