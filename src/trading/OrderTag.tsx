/*
 * Shows a small triangle if at least one of the user's orders belongs to the given currency,
 * expiry and kind. The selectors deliver order records whose keys are instrument names, and
 * ordersOf builds a test for such names. The decision rests on the names alone; the orders
 * themselves are not read.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { Kind } from '../api-client/types/enums';
import { Icon } from '../design-system/press/Icon';
import { theme } from '../design-system/theme/theme';
import { toExpiryCode } from '../model/instruments/expiryCodes';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAppSelector } from '../store/hooks';
import { openOrdersSelector, triggerOrdersSelector } from '../store/selectors/orderSelectors';
import type { InstrumentFilterKind } from './filters/useInstrumentFilter';
import { containsExpiry } from './positions/containsExpiry';

interface OrderTagProps {
  /** "ALL", a currency or a pair */
  currencyPair: string;
  /** ms since the epoch */
  expiry: number | 'PERPETUAL';
  kind?: InstrumentFilterKind;
  displayOpenOrders?: boolean;
  displayTriggerOrders?: boolean;
}

/**
 * One shared object, as a new one from each selector call would look like a change, causing a
 * render and a new search at each store update.
 */
const NO_ORDERS = {};

/** Marks an expiry in which the user has orders. */
export function OrderTag({
  currencyPair,
  expiry,
  kind = 'OPTION',
  displayOpenOrders = true,
  displayTriggerOrders = false,
}: OrderTagProps) {
  const openOrders = useAppSelector((state) => (displayOpenOrders ? openOrdersSelector(state) : NO_ORDERS));
  const triggerOrders = useAppSelector((state) => (displayTriggerOrders ? triggerOrdersSelector(state) : NO_ORDERS));
  const hasOrders = useMemo(() => {
    const isWanted = ordersOf(currencyPair, expiry, kind);
    return [...Object.keys(openOrders), ...Object.keys(triggerOrders)].some(isWanted);
  }, [openOrders, triggerOrders, currencyPair, expiry, kind]);

  if (!hasOrders) return null;
  return (
    <Icon name="filledOrderTriangle" size={9} color={theme.color.primary[200]} style={styles.mark} testID="order-tag" />
  );
}

/**
 * Kinds without an entry, such as ALL, skip the check of the kind in ordersOf.
 */
const wireKinds: { [kind in InstrumentFilterKind]?: Kind } = {
  OPTION: 'option',
  FUTURE: 'future',
  SPOT: 'spot',
  COMBO: 'combo',
  FUTURES_SPREADS: 'future_combo',
};

/**
 * Prepares the texts once and returns the test that is applied to each name.
 */
function ordersOf(currencyPair: string, expiry: OrderTagProps['expiry'], kind: InstrumentFilterKind) {
  // PERP is found both in BTC-PERPETUAL and at the end of a combo such as BTC-FS-27JUN25_PERP.
  const code = expiry === 'PERPETUAL' ? 'PERP' : toExpiryCode(expiry);
  // The filter drops the false that stands in for FS with other kinds: BTC and 27 June 2025 give
  // BTC-27JUN25, and for futures spreads BTC-FS-27JUN25.
  const text = [currencyPair, kind === 'FUTURES_SPREADS' && 'FS', code].filter(Boolean).join('-');
  const wireKind = wireKinds[kind];
  // Combos name the expiries of all their legs
  const isCombo = kind === 'FUTURES_SPREADS' || kind === 'COMBO';

  return (name: string): boolean => {
    if (wireKind && !ZolvantTypes.isInstrumentKind(name, wireKind)) return false;
    // No name starts with ALL, so here the expiry code has to be enough.
    if (currencyPair === 'ALL') return containsExpiry(name, code);
    if (containsExpiry(name, text)) return true;
    // Finds the later legs of a combo: BTC-FS-PERP does not occur in BTC-FS-27JUN25_PERP, but the
    // code PERP does. The currency is compared separately, or a combo of another currency would
    // match too.
    return isCombo && ZolvantTypes.getBaseCurrency(name) === currencyPair && containsExpiry(name, code);
  };
}

const styles = StyleSheet.create({ mark: { transform: [{ rotate: '180deg' }] } });
