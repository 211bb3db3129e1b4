/*
 * Narrows the spreads in the store to those that match the chosen currency and expiry, and
 * recomputes only when the spreads or one of the two filters change.
 */
import { useMemo } from 'react';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../../store/hooks';
import type { ComboDetailsRecord } from '../../../store/inventory/InventoryState';
import { futureSpreadsSelector } from '../../../store/selectors/comboSelectors';
import type { InstrumentFilter } from '../../../trading/filters/useInstrumentFilter';

/** The spreads of a currency that have a leg with this expiry. */
export function useFilteredFutureSpreads({ currency, expiry }: InstrumentFilter): ComboDetailsRecord[] {
  const spreads = useAppSelector(futureSpreadsSelector);
  return useMemo(() => {
    // A name without instrument data gives undefined here, so such a spread shows up only under
    // 'ALL'.
    const isOfCurrency = ({ instrumentName }: ComboDetailsRecord) =>
      ZolvantTypes.getInstrumentData(instrumentName)?.currency === currency;
    // One matching leg is enough. A spread of BTC-27JUN25 against BTC-PERPETUAL is found both
    // under that June expiry and under 'PERPETUAL'.
    const isOfExpiry = ({ legs }: ComboDetailsRecord) =>
      legs.some(({ instrument_name }) => {
        const leg = ZolvantTypes.getInstrumentData(instrument_name);
        return expiry === 'PERPETUAL' ? leg?.isPerpetual : leg?.expiration_timestamp === expiry;
      });
    return spreads.filter(
      (spread) => (currency === 'ALL' || isOfCurrency(spread)) && (expiry === 'ALL' || isOfExpiry(spread)),
    );
  }, [spreads, currency, expiry]);
}
