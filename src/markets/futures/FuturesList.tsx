/*
 * Lists the futures that match the user's filter, in an order the user can change from the header.
 * The filter narrows the futures, the sorting hook puts them in order, and MarketList draws the
 * result. The filter control and the sorting header feed the user's choices back into these hooks.
 * Until the order is ready, a loader covers the list.
 */
import { StyleSheet, View } from 'react-native';
import { AfterInteractions } from '../../design-system/layout/AfterInteractions';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { globalStyles } from '../../design-system/theme/globalStyles';
import { CoverableView } from '../../platform/modal/CoverableView';
import { CurrencyAndExpiryFilter } from '../../trading/filters/CurrencyAndExpiryFilter';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { renderFuture } from '../../trading/market-rows/FutureListItem';
import { FuturesSortingHeader } from '../../trading/market-rows/FuturesSortingHeader';
import { MarketList } from '../../trading/market-rows/MarketList';
import { useSortInstruments } from '../../trading/market-rows/useSortInstruments';
import { useFilteredFutures } from './useFilteredFutures';

export function FuturesList() {
  const { filter, setInstrumentFilter } = useInstrumentFilter({ initialKind: 'FUTURE' });
  const { data, futuresNames } = useFilteredFutures(filter);
  // Starts with volumeChange in descending order, until handleSort is called from the header.
  const { sortedInstruments, handleSort, isReady } = useSortInstruments(data, 'volumeChange', 'desc', futuresNames);

  return (
    <>
      {/* Rows are rendered, but hidden, until they are sorted */}
      <CoverableView isCovered={!isReady} style={[globalStyles.flex, !isReady && styles.hidden]}>
        <AfterInteractions>
          <MarketList
            header={<FuturesSortingHeader handleSort={handleSort} />}
            data={sortedInstruments}
            keyExtractor={({ instrument_name }) => instrument_name}
            renderRow={renderFuture}
            filter={<CurrencyAndExpiryFilter filter={filter} setInstrumentFilter={setInstrumentFilter} />}
          />
        </AfterInteractions>
      </CoverableView>
      {!isReady && (
        <View style={styles.loading}>
          <ZolvantLoader />
        </View>
      )}
    </>
  );
}

/**
 * Zero opacity hides the list but keeps its place in the layout, so the loader is positioned
 * absolutely to lie over it instead of below it.
 */
const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
