import { useMemo } from 'react';
import { isInstrumentInCombo } from '../../model/combos/isInstrumentInCombo.ts';
import { useAppSelector } from '../../store/hooks';
import { openOrdersSelector, triggerOrdersSelector } from '../../store/selectors/orderSelectors';
import { positionsSelector } from '../../store/selectors/userSelectors';
import type { OrdersByInstrument } from '../../store/user/UserState';

/** The instruments whose positions belong to one: its legs, for a combo, as nobody holds a combo itself. */
export function usePositionNames(instrument: string): string[] {
  const positions = useAppSelector(positionsSelector);
  return useMemo(
    () => Object.keys(positions).filter((name) => name === instrument || isInstrumentInCombo(instrument, name)),
    [positions, instrument],
  );
}

export const usePositionsCountByInstrument = (instrument: string): number => usePositionNames(instrument).length;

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
