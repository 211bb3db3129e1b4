/*
 * Counts the open and trigger orders in the store by kind of instrument, after applying the
 * filter's currency, order type and expiry. `passes` builds one test from the filter, both groups
 * of orders run through it together, and each order that remains adds to at most one count.
 */
import { useMemo } from 'react';
import type { OrderRecord } from '../api-client/types/orders';
import { filterByExpiry } from '../model/expirations/expiryFilter';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAppSelector } from '../store/hooks';
import { openOrdersSelector, triggerOrdersSelector } from '../store/selectors/orderSelectors';
import { isTriggerOrder } from '../store/user/orderRules';
import type { InstrumentFilter } from '../trading/filters/useInstrumentFilter';
import { ordersObjectToArray } from './model/ordersObjectToArray';

const passes = ({ currency, orderType, expiry }: InstrumentFilter) => {
  const passesExpiry = filterByExpiry(expiry);
  return (order: OrderRecord): boolean => {
    const parts = ZolvantTypes.splitInstrument(order.instrument_name);
    // Either side of a pair may match, so BTC_USDC passes for USDC. A name that can't be split has
    // neither currency and passes only with ALL.
    if (currency !== 'ALL' && parts?.currency !== currency && parts?.quote_currency !== currency) return false;
    // Compares two booleans: "trigger" drops the orders that aren't trigger orders, and any value
    // other than "all" drops those that are.
    if (orderType !== 'all' && isTriggerOrder(order) !== (orderType === 'trigger')) return false;
    return passesExpiry(order);
  };
};

/** The number of orders of each kind that pass the filter, whose own kind is ignored. Includes attached orders. */
export function useOpenOrdersCountByKind(filter: InstrumentFilter) {
  const openOrders = useAppSelector(openOrdersSelector);
  const triggerOrders = useAppSelector(triggerOrdersSelector);
  // The filter is compared by identity, so a caller that builds a new one on each render has the
  // orders counted each time.
  return useMemo(() => {
    const counts = { spotsCount: 0, futuresCount: 0, optionsCount: 0, combosCount: 0 };
    const orders = [...ordersObjectToArray(openOrders), ...ordersObjectToArray(triggerOrders)].filter(passes(filter));
    for (const { instrument_name } of orders) {
      const parts = ZolvantTypes.splitInstrument(instrument_name);
      // Combos are tested first, so one that also had another kind's flag would still count as a
      // combo. A name that can't be split is counted nowhere.
      if (parts?.isCombo) counts.combosCount++;
      else if (parts?.isSpot) counts.spotsCount++;
      else if (parts?.isOption) counts.optionsCount++;
      else if (parts?.isFuture) counts.futuresCount++;
    }
    return counts;
  }, [openOrders, triggerOrders, filter]);
}
