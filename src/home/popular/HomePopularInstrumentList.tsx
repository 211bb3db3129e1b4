/*
 * Shows popular futures and options as two pages under tabs, with one sort order for both. The
 * order is state of the outer component: the sorting buttons set it, and it goes down as a prop to
 * both pages, each of which loads its own list by kind. A new order therefore changes the request
 * of both pages and not just of the visible one.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Kind } from '../../api-client/types/enums';
import { useConfig } from '../../config/ConfigContext';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { TabsWithPager } from '../../design-system/tabs/TabsWithPager';
import { t } from '../../i18n/translate';
import { useOpenInstrument } from '../../trading/market-rows/useOpenInstrument';
import { getAllTickers, SortOrder, type TickersParams } from './getAllTickers';
import { HomeInstrumentListHeader } from './HomeInstrumentListHeader';
import { POPULAR_ROW_HEIGHT, PopularInstrument } from './PopularInstrument';
import { SortingButtons } from './SortingButtons';
import { useGetAllTickers } from './useGetAllTickers';

/** The most popular futures and options, as on the exchange's landing page. */
export const HomePopularInstrumentList = memo(function HomePopularInstrumentList() {
  const [order, setOrder] = useState<SortOrder>(SortOrder.gainers);
  // Built once, so that the pager gets the same array on each render. The pages below carry no tab
  // key, so keep them in the same order as the tabs: futures, then options.
  const tabs = useMemo(
    () => [
      { key: Kind.future, title: t('PopularInstruments.futures') },
      { key: Kind.option, title: t('PopularInstruments.options') },
    ],
    [],
  );
  return (
    <View testID="popular-instruments">
      <TabsWithPager
        tabs={tabs}
        ContentHeader={
          <>
            <SortingButtons selected={order} onPress={setOrder} />
            <HomeInstrumentListHeader />
          </>
        }
        contentContainerStyle={styles.pages}
      >
        <PopularInstruments order={order} instrument={Kind.future} />
        <PopularInstruments order={order} instrument={Kind.option} />
      </TabsWithPager>
    </View>
  );
});

function PopularInstruments({ order, instrument }: TickersParams) {
  const { landingPageApi } = useConfig().env;
  // Must keep its identity between renders, because useGetAllTickers lists it among the
  // dependencies of its load. It changes only when the address does.
  const fetchTickers = useCallback((params: TickersParams) => getAllTickers(landingPageApi, params), [landingPageApi]);
  const { tickers, status } = useGetAllTickers({ order, instrument }, fetchTickers);
  const openInstrument = useOpenInstrument();

  // The list is empty before the first answer as well as when nothing was found, so the status
  // goes along for the placeholder to tell the cases apart.
  if (!tickers.length) return <NoMatchingResult status={status} style={styles.empty} />;
  return tickers.map((ticker) => (
    <PopularInstrument
      key={ticker.instrument_name}
      tickerData={ticker}
      instrumentType={instrument}
      onPress={openInstrument}
    />
  ));
}

/**
 * Room for five rows, 5 * 73 = 365 px. The five mirrors LIMIT in getAllTickers, which isn't
 * exported, so the two must be changed together.
 */
const HEIGHT = 5 * POPULAR_ROW_HEIGHT;

const styles = StyleSheet.create({
  // Reserves the height of the lists, so that the content below doesn't move when they load
  pages: { minHeight: HEIGHT },
  empty: { height: HEIGHT },
});
