import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Brokerage } from '../../brokerage/Brokerage';
import { useBrokerProfile } from '../../brokerage/useBrokerProfile';
import { useBrokersHistory } from '../../brokerage/useBrokersHistory';
import { useConfig } from '../../config/ConfigContext';
import { Screen } from '../../design-system/screen/Screen';
import { useLinkedBrokers } from '../../session/useLinkedBrokers';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { BlockRFQTabs } from './BlockRFQTabs';
import { type BlocksPage, BlocksSwitch } from './BlocksSwitch';

/** The first screen of the Blocks tab. */
export function BlocksScreen() {
  const analytics = useAnalytics();
  const { isPhoneBrokersEnabled } = useConfig().featureToggles;
  const { brokerProfile } = useBrokerProfile();
  const { linkedBrokers } = useLinkedBrokers();
  const { history } = useBrokersHistory();
  const hasBrokers = !!brokerProfile?.state || linkedBrokers.length > 0 || history.length > 0;
  const isBrokerageEnabled = isPhoneBrokersEnabled && hasBrokers;

  const [page, setPage] = useState<BlocksPage>('blockRfq');
  const isBlockRfq = page === 'blockRfq';
  // Without the switch there would be no way back
  if (!isBrokerageEnabled && !isBlockRfq) setPage('blockRfq');

  useFocusEffect(
    useCallback(() => {
      if (isBlockRfq) analytics.trackEvent('block_rfq_open');
    }, [analytics, isBlockRfq]),
  );
  return (
    <Screen header={isBrokerageEnabled && <BlocksSwitch page={page} onChange={setPage} />}>
      {isBlockRfq ? <BlockRFQTabs isBrokerageEnabled={isBrokerageEnabled} /> : <Brokerage />}
    </Screen>
  );
}
