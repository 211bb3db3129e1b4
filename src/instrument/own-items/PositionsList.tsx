/*
 * Lists the user's positions for one instrument as cards inside their sheets. A card gets just the
 * instrument name as its id, and the load status decides what stands in for missing cards.
 */
import { PositionCard } from '../../positions/PositionCard';
import { PositionSheets } from '../../positions/PositionSheets';
import { useCurrentMargins } from '../../positions/useCurrentMargins';
import { usePositionsAll } from '../../positions/usePositionsAll';
import { useAppSelector } from '../../store/hooks';
import { loadStatusSelector } from '../../store/selectors/userSelectors';
import { ItemList } from './ItemList';

/** The position in the instrument; for a combo, those in its legs. */
export function PositionsList({ instrument }: { instrument: string }) {
  const { positions } = usePositionsAll({ showAllInstruments: false, instrument });
  // Hooks must run on every render, so the condition goes in as an argument: without positions the
  // hook gets false instead of being skipped.
  useCurrentMargins(positions.length > 0);
  const status = useAppSelector((state) => loadStatusSelector(state, 'fetchPositions'));
  return (
    <PositionSheets>
      <ItemList status={status}>
        {positions.map(({ instrument_name: name }) => (
          <PositionCard key={name} positionId={name} />
        ))}
      </ItemList>
    </PositionSheets>
  );
}
