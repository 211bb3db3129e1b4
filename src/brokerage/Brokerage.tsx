/*
 * Lays out the broker trades in three tabs over a pager. The linked brokers are read once here and
 * passed to all three lists, so these work from the same value. The lists carry no tab key, so
 * their order has to follow that of the `tabs` array.
 */
import { TabsWithPager } from '../design-system/tabs/TabsWithPager';
import { t } from '../i18n/translate';
import { useLinkedBrokers } from '../session/useLinkedBrokers';
import { BrokerageHistory } from './screen/BrokerageHistory';
import { BrokerageRecentTrades } from './screen/BrokerageRecentTrades';
import { PendingBrokerTradesList } from './screen/PendingBrokerTradesList';

/** The trades that brokers make for the user: open, past and recent ones. */
export function Brokerage() {
  const { linkedBrokers } = useLinkedBrokers();
  return (
    <TabsWithPager
      tabs={[
        { key: 'main', title: t('BlockRFQScreen.openBlocks') },
        { key: 'history', title: t('BlockRFQScreen.history') },
        { key: 'recentTrades', title: t('BlockRFQScreen.recentTrades') },
      ]}
      typographyProps={{ variant: 'body3Bold' }}
      isScrollable
    >
      <PendingBrokerTradesList linkedBrokers={linkedBrokers} />
      <BrokerageHistory linkedBrokers={linkedBrokers} />
      <BrokerageRecentTrades linkedBrokers={linkedBrokers} />
    </TabsWithPager>
  );
}
