import { useMemo } from 'react';
import type { OrderRecord } from '../../api-client/types/orders';
import { isInstrumentInCombo } from '../../model/combos/comboNames';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { pick } from '../../store/selectors/pick';
import type { OrdersByInstrument } from '../../store/user/UserState';
import { addComboLegsToOrders } from './addComboLegsToOrders';
import { ordersObjectToArray } from './ordersObjectToArray';

export type OrderSelection = {
  /**
   * If false, only orders in `instrument` are selected, and in combos with it as a leg. Otherwise, kind and currency
   * decide.
   */
  showAllInstruments?: boolean;
  instrument?: string;
  showSpot?: boolean;
  showFutures?: boolean;
  showOptions?: boolean;
  showCombos?: boolean;
  showAllCurrencies?: boolean;
  currency?: string;
  /** Adds entries for the legs of orders on combos. No screen sets it. */
  includeComboLegs?: boolean;
};

function isSelected(name: string, selection: OrderSelection): boolean {
  const { showAllInstruments = true, instrument = '', showAllCurrencies = true, currency } = selection;
  if (!showAllInstruments) return name === instrument || isInstrumentInCombo(name, instrument);

  const parts = ZolvantTypes.splitInstrument(name);
  if (!parts) return showAllCurrencies;
  if (parts.isSpot && !selection.showSpot) return false;
  if (parts.isFuture && !selection.showFutures) return false;
  if (parts.isOption && !selection.showOptions) return false;
  if (parts.isCombo && !selection.showCombos) return false;
  if (showAllCurrencies) return true;
  return parts.currency === currency || (parts.isSpot && parts.quote_currency === currency);
}

/** The selected orders of a map, the oldest first. */
export function useSelectedOrders(orders: OrdersByInstrument, selection: OrderSelection): OrderRecord[] {
  // Callers pass a new object on each render
  const key = JSON.stringify(selection);
  return useMemo(() => {
    const selected: OrderSelection = JSON.parse(key);
    const list = ordersObjectToArray(pick(orders, (name) => isSelected(name, selected)));
    return selected.includeComboLegs ? addComboLegsToOrders(list) : list;
  }, [orders, key]);
}
