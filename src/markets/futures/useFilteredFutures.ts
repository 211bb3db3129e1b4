import { useMemo } from 'react';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import { futuresSelector } from '../../store/selectors/inventorySelectors';
import type { InstrumentFilter } from '../../trading/filters/useInstrumentFilter';

/** The futures and perpetuals that pass the filter, and the names of all. */
export function useFilteredFutures({ currency, expiry }: InstrumentFilter) {
  const futures = useAppSelector(futuresSelector);
  const futuresNames = useMemo(() => Object.keys(futures), [futures]);

  const data = useMemo(() => {
    const isOfExpiry = (name: string) => {
      const future = ZolvantTypes.getInstrumentData(name);
      return expiry === 'PERPETUAL' ? future?.isPerpetual : future?.expiration_timestamp === expiry;
    };
    // USDC matches all futures that settle in it
    return Object.values(futures).filter(
      ({ instrument_name: name }) =>
        (currency === 'ALL' || name.includes(currency)) && (expiry === 'ALL' || isOfExpiry(name)),
    );
  }, [futures, currency, expiry]);

  return { data, futuresNames };
}
