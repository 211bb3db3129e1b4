import { useMemo } from 'react';
import { isInstrumentInCombo } from '../../model/combos/comboNames';
import { useAppSelector } from '../../store/hooks';
import { openOrdersSelector, triggerOrdersSelector } from '../../store/selectors/orderSelectors';
import { positionsSelector } from '../../store/selectors/userSelectors';
import type { OrdersByInstrument } from '../../store/user/UserState';

/** For a combo, the positions in its legs, as nobody holds a combo itself. */
export function usePositionsCountByInstrument(instrument: string): number {
  const names = useAppSelector((state) => Object.keys(positionsSelector(state)));
  return useMemo(
    () => names.filter((name) => name === instrument || isInstrumentInCombo(instrument, name)).length,
    [names, instrument],
  );
}

/** Counts orders in the instrument and in combos that have it as a leg. */
const useOrdersCount = (orders: OrdersByInstrument, instrument: string): number =>
  useMemo(() => {
    let count = 0;
    for (const [name, ofInstrument] of Object.entries(orders)) {
      if (name === instrument || isInstrumentInCombo(name, instrument)) count += Object.keys(ofInstrument).length;
    }
    return count;
  }, [orders, instrument]);

export const useOpenOrdersCountByInstrument = (instrument: string): number =>
  useOrdersCount(useAppSelector(openOrdersSelector), instrument);

export const useTriggerOrdersCountByInstrument = (instrument: string): number =>
  useOrdersCount(useAppSelector(triggerOrdersSelector), instrument);
