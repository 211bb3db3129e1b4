/*
 * Builds the whole screen from the `instrumentName` of the route: a floating header, alerts, three
 * tabs in a pager and, for futures with siblings, a footer to switch the expiry. Choosing an
 * expiry navigates to the sibling's name, from which everything here is derived again. The
 * siblings also serve `useLeaveExpired`, which needs them to find a replacement. The selected page
 * is kept here because the list of trades has to know whether it is on display.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AfterInteractions } from '../../design-system/layout/AfterInteractions';
import { Screen } from '../../design-system/screen/Screen';
import { TabsWithPager } from '../../design-system/tabs/TabsWithPager';
import { ImportantAlerts } from '../../home/ImportantAlerts';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import type { ExpiryFilter } from '../../model/expirations/expiryFilter';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { Screens, useAppNavigation, useAppRoute } from '../../navigation/routes';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { ExpiryTabs } from '../../trading/filters/ExpiryTabs';
import { VerificationAlerts } from '../../verification/VerificationAlerts';
import { ChartDrawer } from '../chart/ChartDrawer';
import { InstrumentInfoTab } from '../info/InstrumentInfoTab';
import { RecentTrades } from '../recent-trades/RecentTrades';
import { openingEvent } from './openingEvent';
import { TradeInstrumentHeader } from './TradeInstrumentHeader';
import { TradeView } from './TradeView';
import { useLeaveExpired } from './useLeaveExpired';
import { useSiblingFutures } from './useSiblingFutures';

/**
 * The index of the trades tab, counted from 0. It has to match the order of `tabs` and of the
 * pager's children; otherwise the list would show its loader while its own tab is selected.
 */
const RECENT_TRADES_PAGE = 2;
/**
 * Futures whose `currency` is one of these get no footer, even when they have siblings.
 */
const WITHOUT_EXPIRIES: readonly string[] = ['USDC', 'USDT'];

/** One instrument: trading it, its figures and its latest trades. */
export function TradeInstrumentScreen() {
  const { params } = useAppRoute<'InstrumentScreen'>();
  const { instrumentName } = params;
  const navigation = useAppNavigation();
  const analytics = useAnalytics();
  const { top } = useSafeAreaInsets();
  const [page, setPage] = useState(0);

  const parts = ZolvantTypes.splitInstrument(instrumentName);
  const siblings = useSiblingFutures(instrumentName);
  useLeaveExpired(instrumentName, siblings);

  // A name that can't be split sends no event, and a switch to another instrument sends a new one.
  // `parts` is compared by identity, so a single event per opening relies on `splitInstrument`
  // returning the same object for the same name.
  useIsomorphicEffect(() => {
    if (!parts) return;
    const { currency, base_currency } = parts;
    analytics.trackEvent(openingEvent(parts), { instrumentName, currency, base_currency });
  }, [parts, instrumentName, analytics]);

  const expiryOf = (name: string) => siblings.find((future) => future.instrument_name === name)?.expiration_timestamp;
  const chooseExpiry = useCallback(
    (expiry: ExpiryFilter) => {
      // Expiries are matched by their exact timestamp. A value that no sibling has leaves the user
      // on the current instrument.
      const next = siblings.find(({ expiration_timestamp }) => expiration_timestamp === expiry);
      if (next) navigation.navigate(Screens.Instrument, { instrumentName: next.instrument_name });
    },
    [siblings, navigation],
  );
  const hasExpiries = siblings.length > 0 && !WITHOUT_EXPIRIES.includes(parts?.currency ?? '');

  // Without expiries this is `false`, and the chart drawer is left out together with the tabs,
  // since it wraps them.
  const expiries = hasExpiries && (
    <ChartDrawer instrumentName={instrumentName}>
      <ExpiryTabs
        expiries={siblings.map(({ instrument_name, expiration_timestamp }) => ({
          instrumentName: instrument_name,
          expiry: expiration_timestamp,
        }))}
        selectedExpiry={expiryOf(instrumentName)}
        exclude={['ALL', 'PERPETUAL']}
        expiryTabContainerStyle={styles.expiry}
        onExpiryPress={chooseExpiry}
      />
    </ChartDrawer>
  );

  // The header covers the top of the content, so an empty view comes first: with an inset of 47,
  // it is 47 + 50 = 97 px high. `HEADER_SPACE` may be declared further down because it is read
  // only when the component renders.
  return (
    <AfterInteractions>
      <Screen header={<TradeInstrumentHeader params={params} />} footer={expiries}>
        <View style={{ height: top + HEADER_SPACE }} />
        <ImportantAlerts instrumentName={instrumentName} style={styles.alerts} />
        <VerificationAlerts style={styles.alerts} />
        <TabsWithPager
          tabs={[
            { key: 'trade', title: t('tradeInstrument.trade') },
            { key: 'info', title: t('tradeInstrument.info') },
            { key: 'recentTrades', title: t('tradeInstrument.recentTrades') },
          ]}
          onTabChange={setPage}
          isScrollable
        >
          {/* New pages for each instrument, so that nothing stays from the previous one */}
          <TradeView key={`trade ${instrumentName}`} instrumentName={instrumentName} />
          <InstrumentInfoTab key={`info ${instrumentName}`} instrumentName={instrumentName} />
          <RecentTrades
            key={`trades ${instrumentName}`}
            instrumentName={instrumentName}
            isListDisplayed={page === RECENT_TRADES_PAGE}
          />
        </TabsWithPager>
      </Screen>
    </AfterInteractions>
  );
}

/** px */
const HEADER_SPACE = 50;

const styles = StyleSheet.create({ alerts: { marginHorizontal: 12 }, expiry: { borderRadius: 24 } });
