import { useState } from 'react';
import { AfterInteractions } from '../../../design-system/layout/AfterInteractions';
import { CurrencyAndExpiryFilter } from '../../../orders/filters/CurrencyAndExpiryFilter';
import { useInstrumentFilter } from '../../../orders/filters/useInstrumentFilter';
import { MarketList } from '../../list/MarketList';
import { useOpenInstrument } from '../../list/useOpenInstrument';
import { FutureSpreadListItem } from './FutureSpreadListItem';
import { FuturesSpreadsSortingHeader } from './FuturesSpreadsSortingHeader';
import { useFilteredFutureSpreads } from './useFilteredFutureSpreads';
import { useSortFutureSpreads } from './useSortFutureSpreads';

export function FuturesSpreadsList() {
  const { filter, setInstrumentFilter } = useInstrumentFilter({ initialKind: 'FUTURES_SPREADS' });
  const spreads = useFilteredFutureSpreads(filter);
  const { sortedInstruments, handleSort } = useSortFutureSpreads(spreads, 'shortLeg', 'asc');
  const [isShowingMarkPrice, setIsShowingMarkPrice] = useState(false);
  const openInstrument = useOpenInstrument();

  return (
    <AfterInteractions>
      <MarketList
        header={
          <FuturesSpreadsSortingHeader
            handleSort={handleSort}
            isShowingMarkPrice={isShowingMarkPrice}
            onShowMarkPricePress={() => setIsShowingMarkPrice((isShown) => !isShown)}
          />
        }
        data={sortedInstruments}
        extraData={isShowingMarkPrice}
        keyExtractor={({ instrumentName }) => instrumentName}
        renderItem={({ item }) => (
          <FutureSpreadListItem futureSpread={item} onPress={openInstrument} isShowingMarkPrice={isShowingMarkPrice} />
        )}
        filter={<CurrencyAndExpiryFilter filter={filter} setInstrumentFilter={setInstrumentFilter} />}
      />
    </AfterInteractions>
  );
}
