/*
 * Links the cancel request to `useCancelling`, which gets the status back and is handed `onEnd`.
 * The analytics event is sent only for the status "done", so a cancel whose answer is lost isn't
 * counted.
 */
import { useAnalytics } from '../tracking/AnalyticsContext';
import { useCancelling } from '../trading/orders/useCancelling';
import { useOrderActions } from '../trading/orders/useOrderActions';

/** For the sheet that cancels an order; `onEnd` closes it. */
export function useCancelOrder(order_id: string, onEnd: () => void): [cancel: () => Promise<void>, isBusy: boolean] {
  const analytics = useAnalytics();
  const { cancelOrder } = useOrderActions();
  return useCancelling(async (onSent) => {
    const { status } = await cancelOrder(order_id, onSent);
    if (status === 'done') analytics.trackEvent('order_canceled');
    return status;
  }, onEnd);
}
