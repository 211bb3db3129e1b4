import { useSafeAsyncCallback } from '../design-system/press/useSafeAsyncCallback';
import { atMost } from '../live/atMost';
import type { Outcome } from '../session/actions/Action';
import { useAnalytics } from '../startup/analytics/AnalyticsContext';
import { useOrderActions } from '../trading/orders/useOrderActions';

const LONGEST_WAIT_FOR_ANSWER_MS = 3_000;

/**
 * For the sheet that cancels an order. `onEnd` closes it: after the answer, or when that takes too long. It stays open if
 * the request could not be sent.
 */
export function useCancelOrder(order_id: string, onEnd: () => void): [cancel: () => Promise<void>, isBusy: boolean] {
  const analytics = useAnalytics();
  const { cancelOrder } = useOrderActions();

  const [cancel, isBusy] = useSafeAsyncCallback(async () => {
    let status: Outcome<unknown>['status'] | undefined;
    let end = Promise.resolve();
    const sent = new Promise<void>((onSent) => {
      end = cancelOrder(order_id, onSent).then((outcome) => {
        status = outcome.status;
        if (status === 'done') analytics.trackEvent('order_canceled');
      });
    });
    await Promise.race([sent, end]);
    await atMost(LONGEST_WAIT_FOR_ANSWER_MS, end);
    if (status !== 'notSent') onEnd();
  });
  return [cancel, isBusy];
}
