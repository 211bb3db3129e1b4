import { FutureListItem } from '../list/FutureListItem';
import { FuturesSortingHeader } from '../list/FuturesSortingHeader';
import { MarketList } from '../list/MarketList';
import { useOpenInstrument } from '../list/useOpenInstrument';
import { useSortInstruments } from '../list/useSortInstruments';
import { useSpotInstruments } from './useSpotInstruments';

export function SpotList() {
  const { sortedInstruments, handleSort } = useSortInstruments(useSpotInstruments(), 'volumeChange', 'desc');
  const openInstrument = useOpenInstrument();
  return (
    <MarketList
      header={<FuturesSortingHeader handleSort={handleSort} />}
      data={sortedInstruments}
      keyExtractor={({ instrument_name }) => instrument_name}
      renderItem={({ item }) => <FutureListItem future={item} onPress={openInstrument} />}
    />
  );
}
