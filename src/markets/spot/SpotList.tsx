import { renderFuture } from '../list/FutureListItem';
import { FuturesSortingHeader } from '../list/FuturesSortingHeader';
import { MarketList } from '../list/MarketList';
import { useSortInstruments } from '../list/useSortInstruments';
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
