/*
 * Judges an order for one direction and returns the first reason against it, or null. The prices
 * of the order and of its linked orders are rounded first, and the rounded copy passes through
 * three checks: for missing entries, for a price on the wrong side of the market, and for linked
 * orders with the wrong result. No state is kept: the ticker and the position come from the
 * caller, and without a ticker the last two checks object to nothing.
 */
import type { Direction, TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpec, PositionRecord } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { isTrailingOrder, isTriggerOrder } from '../../store/user/orderRules';
import { roundPrices } from '../../trading/orders/roundPrices';
import { isValidMarketLimitOrder } from '../market-price/marketPriceChecks';
import { getEstimatedPnl } from '../processing/getEstimatedPnl';
import { getOppositeDirection, type LinkedOrders, type TpslOrderSpec } from '../processing/linkOrders';
import { BuySellDisabledReason } from './BuySellDisabledReason';

type Order = LinkedOrders & {
  orderSpec: OrderSpec & { direction: Direction };
  tickerData?: TickerRecord | null;
  /**
   * Only the direction is looked at; the size of the position isn't compared with the amount.
   */
  position?: Pick<PositionRecord, 'direction'> | null;
  /** The positions haven't loaded, so only the exchange knows whether there is one to reduce. */
  isPositionUnknown?: boolean;
  /**
   * Blocks nothing by itself here: it only changes the reason given to a reduce-only order that
   * has nothing to reduce.
   */
  isProductDisabled?: boolean;
};

/** Whether an order for one direction can't be placed as it is, and why. */
export function isButtonDisabled(form: Order): { isDisabled: boolean; reason: BuySellDisabledReason | null } {
  const { orderSpec, takeProfitOrderSpec, stopLossOrderSpec } = form;
  const { instrument_name } = orderSpec;
  // Checked as it would be sent: a price of less than a tick may round to 0
  const order = {
    ...form,
    orderSpec: roundPrices(orderSpec, instrument_name),
    takeProfitOrderSpec: takeProfitOrderSpec && roundPrices(takeProfitOrderSpec, instrument_name),
    stopLossOrderSpec: stopLossOrderSpec && roundPrices(stopLossOrderSpec, instrument_name),
  };
  // The order matters: an unfinished order is reported as such before its prices are compared with
  // the market. A limit price of 0.2 at a tick of 0.5 has become 0 by now and counts as missing.
  const reason = findMissing(order) ?? findWrongPrice(order) ?? findWrongLinkedOrder(order);
  return { isDisabled: reason !== null, reason };
}

function findMissing({
  orderSpec,
  position,
  isPositionUnknown,
  isProductDisabled,
}: Order): BuySellDisabledReason | null {
  const { instrument_name, type, direction, amount, price, trigger_price, trigger_offset, reduce_only } = orderSpec;
  if (!amount) return BuySellDisabledReason.not_enough_amount;
  // A known position can be reduced only from the opposite side. Without one, the order passes
  // only while the positions are unknown.
  const isReducing = position ? position.direction !== direction : isPositionUnknown;
  // Trigger orders are exempt, since the position they are to reduce may be opened before they
  // trigger.
  if (reduce_only && !isTriggerOrder(type) && !isReducing) {
    return isProductDisabled
      ? BuySellDisabledReason.product_disabled_for_trading
      : BuySellDisabledReason.no_position_for_reduce_only;
  }
  // Trailing orders leave here, because they are defined by an offset and have no trigger price to
  // ask for. An offset that was rounded to 0 counts as missing.
  if (isTrailingOrder(type)) return trigger_offset ? null : BuySellDisabledReason.invalid_trigger_offset;
  const isCombo = ZolvantTypes.isComboInstrument(instrument_name);
  // The price of a combo may be 0
  const hasPrice = isCombo ? price !== undefined : !!price;
  // Searching the type for the word covers stop_limit and take_limit as well. The type
  // market_limit contains it too, but needs no price from the user.
  if (type.includes('limit') && type !== 'market_limit' && !hasPrice) return BuySellDisabledReason.invalid_price;
  return !isCombo && isTriggerOrder(type) && !trigger_price ? BuySellDisabledReason.invalid_trigger_price : null;
}

function findWrongPrice({ orderSpec, tickerData }: Order): BuySellDisabledReason | null {
  const { instrument_name, type, direction, trigger, trigger_price, reduce_only } = orderSpec;
  // Nothing can be compared before the ticker arrives, so the order isn't held up.
  if (!tickerData) return null;
  if (type === 'market_limit' && ZolvantTypes.isOptionInstrument(instrument_name)) {
    const { mark_price, best_bid_price, best_ask_price } = tickerData;
    const isValid = isValidMarketLimitOrder({
      markPrice: mark_price,
      bestBidPrice: best_bid_price,
      bestAskPrice: best_ask_price,
      direction,
      instrumentName: instrument_name,
      orderType: type,
    });
    // A bad price is better than no way out of a position
    return isValid || reduce_only ? null : BuySellDisabledReason.invalid_option_market_limit;
  }
  if (!isTriggerOrder(type) || isTrailingOrder(type)) return null;
  // The trigger is also the name of the ticker field it refers to, such as index_price.
  const reference = trigger && tickerData[trigger];
  if (!reference || trigger_price === undefined) return null;
  // Has to come before the comparison below, which would report the same case as
  // invalid_trigger_value.
  if (trigger === 'last_price' && trigger_price === reference) return BuySellDisabledReason.invalid_trigger_price;
  // True for a buying stop and a selling take, which wait for a rise; false for a selling stop and
  // a buying take, which wait for a fall.
  const triggersAbove = type.startsWith('stop_') === (direction === 'buy');
  // Both comparisons are strict: with a reference of 100, a buying stop at 100 is refused and one
  // at 101 passes.
  const isAhead = triggersAbove ? trigger_price > reference : trigger_price < reference;
  return isAhead ? null : BuySellDisabledReason.invalid_trigger_value;
}

/** A take profit must gain something, and a stop loss must lose something. */
function findWrongLinkedOrder(order: Order): BuySellDisabledReason | null {
  const { orderSpec, takeProfitOrderSpec, stopLossOrderSpec, tickerData } = order;
  if (!tickerData) return null;
  // Linked orders close what the main order opens, so a buy is judged with sales.
  const direction = getOppositeDirection(orderSpec.direction);
  const resultOf = (linked: TpslOrderSpec) => {
    // With a trigger price of 0, the order never gets to its limit price
    if (linked.trigger_price === 0) return 0;
    // A result that can't be estimated counts as 0, which is neither a gain nor a loss, so it is
    // refused for both kinds.
    return getEstimatedPnl(orderSpec, { ...linked, direction }, tickerData.mark_price) ?? 0;
  };
  const isTakeProfitWrong = takeProfitOrderSpec && resultOf(takeProfitOrderSpec) <= 0;
  const isStopLossWrong = stopLossOrderSpec && resultOf(stopLossOrderSpec) >= 0;
  if (!isTakeProfitWrong && !isStopLossWrong) return null;
  // With both orders set, the reason is the shared one even if just one of them is wrong.
  if (takeProfitOrderSpec && stopLossOrderSpec) return BuySellDisabledReason.invalid_take_profit_and_stop_loss;
  return isTakeProfitWrong ? BuySellDisabledReason.invalid_take_profit : BuySellDisabledReason.invalid_stop_loss;
}
