import type { OrderSpec } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { floatAdd, floatDivide, floatMultiply, floatSubs } from '../../model/numbers/decimalArithmetic';

type Order = Partial<OrderSpec>;

function getEntryOrExitPrice(order: Order, referencePrice: number | undefined): number | undefined {
  switch (order.type) {
    case 'market':
    case 'market_limit':
      return referencePrice;
    case 'stop_market':
    case 'take_market':
      return order.trigger_price;
    case 'trailing_stop':
      if (!referencePrice || !order.direction) return undefined;
      return (order.direction === 'buy' ? floatAdd : floatSubs)(referencePrice, order.trigger_offset);
    default:
      return order.price;
  }
}

/**
 * The profit of an order (negative for a loss) when `exit`, its take profit or stop loss with the opposite direction,
 * closes it; in the quote currency. Undefined while a price is missing.
 */
export function getEstimatedPnl(entry: Order, exit: Order, markPrice: number | undefined): number | undefined {
  const entryPrice = getEntryOrExitPrice(entry, markPrice);
  const exitPrice = getEntryOrExitPrice(exit, entryPrice);
  if (!entryPrice || !exitPrice) return undefined;
  const amount = floatMultiply(entry.amount, entry.direction === 'buy' ? 1 : -1);
  const gain = floatSubs(exitPrice, entryPrice);
  const isReversed = ZolvantTypes.splitInstrument(entry.instrument_name)?.isReversedFuture;
  return isReversed ? floatDivide(floatMultiply(gain, amount), entryPrice) : floatMultiply(gain, amount);
}
