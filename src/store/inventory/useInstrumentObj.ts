import { useMemo } from 'react';
import { type ExtendedInstrumentRecord, ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../hooks';
import { instrumentsSelector } from '../selectors/inventorySelectors';

/** The instrument with its parsed name. Null until it has loaded, and if there is none of this name. */
export function useInstrumentObj(name: string | null | undefined): ExtendedInstrumentRecord | null {
  const record = useAppSelector((state) => (name ? instrumentsSelector(state)[name] : undefined));
  return useMemo(() => (record ? ZolvantTypes.extendInstrumentData(record) : null), [record]);
}
