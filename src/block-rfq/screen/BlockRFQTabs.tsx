import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderFade } from '../../design-system/header/HeaderFade';
import { Icon } from '../../design-system/press/Icon';
import { TabsWithPager } from '../../design-system/tabs/TabsWithPager';
import { HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { BlockRFQHistory } from '../history/BlockRFQHistory';
import { BlockRFQRecentTrades } from '../history/BlockRFQRecentTrades';
import { BlockRFQActiveTab } from '../open/BlockRFQActiveTab';
import { BlockRFQNotLoggedIn } from './BlockRFQNotLoggedIn';

/** `isBrokerageEnabled`: the tabs are below the switch to the brokers' trades, not at the top of the screen. */
export const BlockRFQTabs = memo(function BlockRFQTabs({ isBrokerageEnabled }: { isBrokerageEnabled: boolean }) {
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { top } = useSafeAreaInsets();
  return (
    <>
      {!isBrokerageEnabled && (
        <View style={[styles.fade, { height: top + HEADER_HEIGHT }]}>
          <HeaderFade />
        </View>
      )}
      <TabsWithPager
        tabs={[
          { key: 'main', title: t(isBrokerageEnabled ? 'BlockRFQScreen.openBlocks' : 'BlockRFQScreen.blockRfq') },
          ...(isLoggedIn ? [{ key: 'history', title: t('BlockRFQScreen.history') }] : []),
          { key: 'recentTrades', title: t('BlockRFQScreen.recentTrades') },
        ]}
        typographyProps={{ variant: 'body3Bold' }}
        {...(isBrokerageEnabled
          ? { isScrollable: true, tabsContainerStyle: styles.tabs }
          : {
              variant: 'header',
              withBorderBottom: false,
              withTestnet: true,
              leftComponent: <Icon name="block" size={22} />,
            })}
      >
        {isLoggedIn ? <BlockRFQActiveTab isBrokerageEnabled={isBrokerageEnabled} /> : <BlockRFQNotLoggedIn />}
        {isLoggedIn && <BlockRFQHistory isBrokerageEnabled={isBrokerageEnabled} />}
        <BlockRFQRecentTrades isBrokerageEnabled={isBrokerageEnabled} />
      </TabsWithPager>
    </>
  );
});

const styles = StyleSheet.create({
  fade: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'none' },
  tabs: { marginBottom: 8 },
});
