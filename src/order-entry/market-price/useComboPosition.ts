/*
 * Derives the combo count from the positions in the legs; a name without legs counts as an empty
 * list and gives undefined.
 */
import { getComboLegsFromInstrumentName } from '../../model/combos/comboNames';
import { useAppSelector } from '../../store/hooks';
import { positionsSelector } from '../../store/selectors/userSelectors';
import { getComboPosition } from './marketPriceChecks';

export const useComboPosition = (instrumentName: string): number | undefined =>
  useAppSelector((state) =>
    getComboPosition(getComboLegsFromInstrumentName(instrumentName) ?? [], positionsSelector(state)),
  );
