/*
 * Lists the futures spreads that pass a currency and expiry filter, sorted by leg, with a header
 * that switches the figures of all rows at once. Data runs one way: filter state narrows the
 * spreads from the store, the sorting hook orders the result, and the list renders it. The header
 * sends sort changes back through the hook and toggles the price mode held here.
 */
import { useCallback, useState } from 'react';
import { AfterInteractions } from '../../../design-system/layout/AfterInteractions';
import { useAppSelector } from '../../../store/hooks';
import type { ComboDetailsRecord } from '../../../store/inventory/InventoryState';
import { combosStatusSelector } from '../../../store/selectors/comboSelectors';
import { CurrencyAndExpiryFilter } from '../../../trading/filters/CurrencyAndExpiryFilter';
import { useInstrumentFilter } from '../../../trading/filters/useInstrumentFilter';
import { MarketList } from '../../../trading/market-rows/MarketList';
import { FutureSpreadListItem } from './FutureSpreadListItem';
import { FuturesSpreadsSortingHeader } from './FuturesSpreadsSortingHeader';
import { useFilteredFutureSpreads } from './useFilteredFutureSpreads';
import { useSortFutureSpreads } from './useSortFutureSpreads';

export function FuturesSpreadsList() {
  const { filter, setInstrumentFilter } = useInstrumentFilter({ initialKind: 'FUTURES_SPREADS' });
  const spreads = useFilteredFutureSpreads(filter);
  // The starting key and order must match those in FuturesSpreadsSortingHeader, which sets up its
  // own sorting state; otherwise the header would mark another order than the rows have.
  const { sortedInstruments, handleSort } = useSortFutureSpreads(spreads, 'shortLeg', 'asc');
  const [isShowingMarkPrice, setIsShowingMarkPrice] = useState(false);

  // Gets a new identity only when the price mode changes, which tells the list that its rows look
  // different even though the data is the same.
  const renderRow = useCallback(
    (spread: ComboDetailsRecord, onPress: (instrumentName: string) => void) => (
      <FutureSpreadListItem futureSpread={spread} onPress={onPress} isShowingMarkPrice={isShowingMarkPrice} />
    ),
    [isShowingMarkPrice],
  );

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
        status={useAppSelector(combosStatusSelector)}
        keyExtractor={({ instrumentName }) => instrumentName}
        renderRow={renderRow}
        filter={<CurrencyAndExpiryFilter filter={filter} setInstrumentFilter={setInstrumentFilter} />}
      />
    </AfterInteractions>
  );
}
