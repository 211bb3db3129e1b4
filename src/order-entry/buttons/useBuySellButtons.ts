/*
 * Gathers what the store, the ticker and the order book say about an instrument and derives from
 * it one reason for buying and one for selling. The hooks run first and unconditionally;
 * findReason then works on their values, once per direction. It starts with what blocks trading as
 * a whole, goes on to the positions in the legs of a combo and the price of market orders, and
 * leaves the remaining checks to isButtonDisabled.
 */
import type { Direction } from '../../api-client/types/instruments';
import type { OrderSpec } from '../../api-client/types/orders';
import { useTicker } from '../../live/useTicker';
import { getComboLegsFromInstrumentName } from '../../model/combos/comboNames';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import {
  isPositionLockedSelector,
  isProductDisabledSelector,
  loadStatusSelector,
  positionForInstrumentSelector,
  positionsSelector,
  userTradeRightsSelector,
} from '../../store/selectors/userSelectors';
import { getComboPosition } from '../market-price/marketPriceChecks';
import { useIsValidMarketOrder } from '../market-price/useIsValidMarketOrder';
import type { LinkedOrders } from '../processing/linkOrders';
import { BuySellDisabledReason } from './BuySellDisabledReason';
import { isButtonDisabled } from './isButtonDisabled';

type Form = LinkedOrders & {
  /** Its direction is ignored: both are checked. */
  orderSpec: OrderSpec;
  /**
   * Gives both directions the reason no_write_rights, which has no text, so the buttons are
   * disabled without an explanation.
   */
  disabled?: boolean;

  // No form sets these two
  /** ms between updates from the ticker and the order book */
  updateInterval?: number;
  /** Checks the price at which market orders in linear futures would execute in the current order book. */
  isMarketOrderValidationEnabled?: boolean;
};

/** Whether the order can be placed in each direction, and why not. */
export function useBuySellButtons(form: Form) {
  const { orderSpec, disabled, updateInterval, isMarketOrderValidationEnabled, ...linkedOrders } = form;
  const { instrument_name: name, type, amount = 0, reduce_only } = orderSpec;
  const isProductDisabled = useAppSelector((state) => isProductDisabledSelector(state, name));
  // A disabled product counts as locked, too; this is used for spot instruments, and the reason
  // tells the two cases apart.
  const isPositionLocked = useAppSelector(isPositionLockedSelector) || isProductDisabled;
  const { write: mayTrade } = useAppSelector(userTradeRightsSelector);
  const position = useAppSelector((state) => positionForInstrumentSelector(state, name));
  // Every status except loaded counts, so a failed request also leaves the decision to the
  // exchange.
  const isPositionUnknown = useAppSelector((state) => loadStatusSelector(state, 'fetchPositions') !== 'loaded');
  // Undefined and 0 mean different things below: an unknown position lets a reduce-only combo
  // through, while 0 refuses it.
  const comboPosition = useComboPosition(name) ?? (isPositionUnknown ? undefined : 0);
  const instrument = useInstrumentObj(name);
  const tickerData = useTicker(name, { updateInterval });

  const isMarketPriceChecked =
    !!isMarketOrderValidationEnabled &&
    type === 'market' &&
    !reduce_only &&
    ZolvantTypes.isFutureInstrument(name) &&
    ZolvantTypes.isLinearInstrument(name);
  // Called on every render, as a hook must be; shouldSubscribe tells it whether the check is
  // wanted.
  const { isValidBuyMarketOrder, isValidSellMarketOrder } = useIsValidMarketOrder({
    instrumentName: name,
    amount,
    markPrice: tickerData?.mark_price,
    shouldSubscribe: isMarketPriceChecked,
    options: { updateInterval },
  });

  const findReason = (direction: Direction): BuySellDisabledReason | null => {
    // An instrument that isn't in the store is treated like an inactive one.
    if (disabled || !instrument?.is_active || !mayTrade) return BuySellDisabledReason.no_write_rights;
    if (instrument.isSpot && isPositionLocked) {
      return isProductDisabled
        ? BuySellDisabledReason.spot_disabled_for_trading
        : BuySellDisabledReason.position_is_locked;
    }
    const isReducedCombo = reduce_only && instrument.isCombo;
    // The size that this direction could close. A buy closes a short position, hence the changed
    // sign: a combo position of 2 gives -2 for buying and 2 for selling.
    const closable = comboPosition && (direction === 'buy' ? -comboPosition : comboPosition);
    // An unknown position passes. A known one must be on the right side and reach the smallest
    // tradable amount; it isn't compared with the amount of the order.
    const isClosable = closable === undefined || (closable > 0 && closable >= instrument.min_trade_amount);
    // Skipped without an amount, so that isButtonDisabled can report not_enough_amount instead.
    if (isReducedCombo && amount && !isClosable) {
      if (isProductDisabled) return BuySellDisabledReason.product_disabled_for_trading;
      return direction === 'buy'
        ? BuySellDisabledReason.not_enough_short_position
        : BuySellDisabledReason.not_enough_long_position;
    }
    if (isMarketPriceChecked) {
      const isValid = direction === 'buy' ? isValidBuyMarketOrder : isValidSellMarketOrder;
      return isValid ? null : BuySellDisabledReason.invalid_average_market_price;
    }
    // The position in a combo is that in its legs, which was checked above
    const order = { ...orderSpec, direction, reduce_only: reduce_only && !isReducedCombo };
    // The position here is the one in the instrument itself, which matters for reduce-only orders
    // other than combos.
    const known = { tickerData, position, isPositionUnknown, isProductDisabled };
    return isButtonDisabled({ ...linkedOrders, orderSpec: order, ...known }).reason;
  };

  const buyButtonDisabledReason = findReason('buy');
  const sellButtonDisabledReason = findReason('sell');
  // The buttons only read the reasons
  return {
    isBuyButtonDisabled: buyButtonDisabledReason !== null,
    buyButtonDisabledReason,
    isSellButtonDisabled: sellButtonDisabledReason !== null,
    sellButtonDisabledReason,
  };
}

/**
 * A name without legs is looked up with an empty list. The result may be undefined, and the caller
 * decides whether that means unknown or 0.
 */
const useComboPosition = (instrumentName: string): number | undefined =>
  useAppSelector((state) =>
    getComboPosition(getComboLegsFromInstrumentName(instrumentName) ?? [], positionsSelector(state)),
  );
