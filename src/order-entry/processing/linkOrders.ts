import type { Direction } from '../../api-client/types/instruments';
import type { OrderSpec, OrderSpecification } from '../../api-client/types/orders';

/** A take-profit or stop-loss order. Instrument, direction and amount come from the order that it belongs to. */
export type TpslOrderSpec = Pick<OrderSpec, 'type' | 'price' | 'trigger' | 'trigger_price' | 'trigger_offset'> &
  Pick<OrderSpec, 'reduce_only' | 'amount'>;

export const getOppositeDirection = (direction: Direction | undefined): Direction =>
  direction === 'buy' ? 'sell' : 'buy';

/** The take profit and the stop loss of an order; each only while it is switched on. */
export type LinkedOrders = { takeProfitOrderSpec?: TpslOrderSpec; stopLossOrderSpec?: TpslOrderSpec };

/** The order as it will be sent. Each partial fill triggers the same amount of the take profit and the stop loss. */
export function linkOrders(
  orderSpec: OrderSpec,
  direction: Direction,
  { takeProfitOrderSpec, stopLossOrderSpec }: LinkedOrders = {},
): OrderSpecification {
  const order = { ...orderSpec, direction };
  const linked = [takeProfitOrderSpec, stopLossOrderSpec].filter((spec) => spec !== undefined);
  if (!linked.length) return order;
  return {
    ...order,
    trigger_fill_condition: 'incremental',
    linked_order_type: linked.length === 2 ? 'one_triggers_one_cancels_other' : 'one_triggers_other',
    otoco_config: linked.map((spec) => ({
      ...spec,
      direction: getOppositeDirection(direction),
      amount: orderSpec.amount,
    })),
  };
}
