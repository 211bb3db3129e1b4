import { useEffect, useEffectEvent, useState } from 'react';
import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import type { AnalyticsProperties } from '../../platform/analytics/AnalyticsClient';
import type { Outcome } from '../../session/actions/Action';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useAnalytics } from '../../startup/analytics/AnalyticsContext';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { endsSheet } from '../../trading/orders/endsSheet';

/**
 * For the sheets that close a position. They go with the position, which may be before the answer, so what was sent goes
 * on without them. `onEnd` closes the sheet: after the answer, unless the user may try again, and when its user has gone.
 */
export function useClose(onEnd: () => void) {
  const analytics = useAnalytics();
  useEndWithUser(onEnd);
  return useSafeAsyncCallback(async (send: () => Promise<Outcome<unknown>>, event: AnalyticsProperties) => {
    const outcome = send();
    void outcome.then(({ status }) => status === 'done' && analytics.trackEvent('order_close_position', event));
    if (await endsSheet(outcome)) onEnd();
  });
}

/** What one user is asked must not be confirmed by another, nor by whoever unlocks the phone. */
function useEndWithUser(onEnd: () => void): void {
  const { isLocked } = useLocalAuthState();
  const userId = useAppSelector(userIdSelector);
  const [askedId] = useState(userId);
  const isOver = isLocked || userId !== askedId;
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);
}
