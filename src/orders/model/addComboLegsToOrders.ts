import type { Direction } from '../../api-client/types/instruments';
import type { OrderRecord } from '../../api-client/types/orders';
import { getComboLegsFromInstrumentName } from '../../model/combos/comboNames';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { isSecondaryOrder } from '../../store/user/orderRules';
import { isPrimaryOrder } from '../linkedOrders';

const LEG = 'leg';

const opposite = (direction: Direction): Direction => (direction === 'buy' ? 'sell' : 'buy');

/** Whether the entry stands for a leg. The exchange doesn't know the ids of such entries. */
export const isLegEntry = ({ order_id }: Pick<OrderRecord, 'order_id'>): boolean => order_id.startsWith(LEG);

const isLinked = (order: OrderRecord) =>
  isPrimaryOrder(order) || isSecondaryOrder(order) || !!order.is_primary_otoco || !!order.oco_ref;

/** Adds entries for the legs after each order on a combo, except for linked orders. */
export const addComboLegsToOrders = (orders: readonly OrderRecord[]): OrderRecord[] =>
  orders.flatMap((order) => {
    const legs = isLinked(order) ? null : getComboLegsFromInstrumentName(order.instrument_name);
    const entries = (legs ?? []).map(({ instrument_name, amount: ratio }, index) => ({
      ...order,
      instrument_name,
      direction: ratio > 0 ? order.direction : opposite(order.direction),
      amount: Math.abs(floatMultiply(order.amount, ratio)),
      filled_amount: order.filled_amount && Math.abs(floatMultiply(order.filled_amount, ratio)),
      combo_order_id: order.order_id,
      order_id: `${LEG}${index}_${order.order_id}`,
    }));
    return [order, ...entries];
  });
