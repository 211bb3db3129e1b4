/*
 * Shows the edit form with the texts for open orders, and tracks an edit with its contracts, if
 * given, as the amount.
 */
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { OrderEditForm } from './OrderEditForm';

export function EditOrderScreen() {
  const analytics = useAnalytics();
  return (
    <OrderEditForm
      texts="OpenOrderEdit"
      onEdited={({ price, amount, contracts, advanced }) =>
        analytics.trackEvent('order_edited', { price, amount: contracts ?? amount, ...(advanced && { advanced }) })
      }
    />
  );
}
