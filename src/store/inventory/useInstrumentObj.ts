import { useMemo } from 'react';
import { type ExtendedInstrumentRecord, ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { useAppSelector } from '../hooks';
import { instrumentsSelector } from '../selectors/inventorySelectors';

/** Null until the instrument has loaded, and for a name that there is no instrument of. */
export function useInstrumentObj(name: string | null | undefined): ExtendedInstrumentRecord | null {
  const record = useAppSelector((state) => (name ? instrumentsSelector(state)[name] : undefined));
  return useMemo(() => (record ? ZolvantTypes.extendInstrumentData(record) : null), [record]);
}
