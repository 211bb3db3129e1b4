/*
 * Shows the spot pairs as a sortable market list, starting with volumeChange descending. The
 * header's handleSort changes the order inside useSortInstruments, which hands back the rows, and
 * these are drawn by the same renderer as futures.
 */
import { renderFuture } from '../../trading/market-rows/FutureListItem';
import { FuturesSortingHeader } from '../../trading/market-rows/FuturesSortingHeader';
import { MarketList } from '../../trading/market-rows/MarketList';
import { useSortInstruments } from '../../trading/market-rows/useSortInstruments';
import { useSpotInstruments } from './useSpotInstruments';

export function SpotList() {
  const { sortedInstruments, handleSort } = useSortInstruments(useSpotInstruments(), 'volumeChange', 'desc');
  return (
    <MarketList
      header={<FuturesSortingHeader handleSort={handleSort} />}
      data={sortedInstruments}
      keyExtractor={({ instrument_name }) => instrument_name}
      renderRow={renderFuture}
    />
  );
}
