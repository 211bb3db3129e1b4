/*
 * Shows the block RFQ tabs and tracks an event each time the screen gains focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Screen } from '../../design-system/screen/Screen';
import { useAnalytics } from '../../startup/analytics/AnalyticsContext';
import { BlockRFQTabs } from './BlockRFQTabs';

/** The first screen of the Blocks tab. */
export function BlocksScreen() {
  const analytics = useAnalytics();
  // The memoized callback keeps a mere rerender from running the effect, and so tracking, again.
  useFocusEffect(useCallback(() => analytics.trackEvent('block_rfq_open'), [analytics]));
  return (
    <Screen>
      <BlockRFQTabs isBrokerageEnabled={false} />
    </Screen>
  );
}
