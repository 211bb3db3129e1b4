import { useSafeAsyncCallback } from '../../design-system/press/useSafeAsyncCallback';
import type { Outcome } from '../../session/actions/Action';
import { useOnLockOrUserChange } from '../../session/useOnLockOrUserChange';
import type { AnalyticsProperties } from '../../tracking/AnalyticsClient';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { shouldCloseSheet } from '../../trading/orders/shouldCloseSheet';

/**
 * For the sheets that close a position. `onEnd` closes the sheet: after the answer, unless the user can retry, and when
 * the app locks or the user changes. The position may be gone before the answer, and its sheet with it: the request
 * then goes on without them.
 */
export function useClose(onEnd: () => void) {
  const analytics = useAnalytics();
  useOnLockOrUserChange(onEnd);
  return useSafeAsyncCallback(async (send: () => Promise<Outcome<unknown>>, event: AnalyticsProperties) => {
    const outcome = send();
    void outcome.then(({ status }) => status === 'done' && analytics.trackEvent('order_close_position', event));
    if (await shouldCloseSheet(outcome)) onEnd();
  });
}
