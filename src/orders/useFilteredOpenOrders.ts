import { useMemo } from 'react';
import type { OrderRecord } from '../api-client/types/orders';
import { filterByExpiry } from '../model/expirations/expiryFilter';
import type { InstrumentFilter } from '../trading/filters/useInstrumentFilter';
import { useOpenOrders } from './model/useOpenOrders';

/**
 * The user's open and trigger orders that pass a filter, the newest first. With an instrument, those in it and in
 * combos that have it as a leg. Group them with `getOpenOrdersWithTpsl`.
 */
export function useFilteredOpenOrders(
  { expiry, kind, currency, orderType }: InstrumentFilter,
  instrument = '',
): OrderRecord[] {
  const shows = (wanted: InstrumentFilter['kind']) => kind === 'ALL' || kind === wanted;
  const { orders } = useOpenOrders({
    showAllInstruments: !instrument,
    instrument,
    showAllCurrencies: !instrument && currency === 'ALL',
    currency: currency === 'ALL' ? '' : currency,
    showFutures: shows('FUTURE'),
    showOptions: shows('OPTION'),
    showCombos: shows('COMBO'),
    showSpot: shows('SPOT'),
    orderType,
  });
  return useMemo(() => orders.filter(filterByExpiry(expiry)), [orders, expiry]);
}
