import { useAppSelector } from '../../store/hooks';
import { positionsSelector } from '../../store/selectors/userSelectors';
import { ItemList } from './ItemList';
import { usePositionNames } from './itemCounts';
import { OwnItem } from './OwnItem';

/** The position in the instrument; for a combo, those in its legs. */
export function PositionsList({ instrument }: { instrument: string }) {
  const positions = useAppSelector(positionsSelector);
  const names = usePositionNames(instrument);
  return (
    <ItemList>
      {names
        .flatMap((name) => positions[name] ?? [])
        .map(({ instrument_name, direction, size, average_price }) => (
          <OwnItem
            key={instrument_name}
            instrumentName={instrument_name}
            direction={direction}
            amount={Math.abs(size)}
            price={average_price}
          />
        ))}
    </ItemList>
  );
}
