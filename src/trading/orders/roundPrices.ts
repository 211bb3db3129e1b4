import type { OrderSpecification } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { PriceType } from './PriceType';
import { roundPrice } from './roundPrice';

type Prices = Pick<OrderSpecification, 'price' | 'trigger_price' | 'trigger_offset' | 'advanced'> &
  Partial<Pick<OrderSpecification, 'type'>>;

/**
 * Rounds the prices of an order to ones that the exchange accepts. A field that the user is still typing in hasn't done so
 * yet.
 */
export function roundPrices<Order extends Prices>(order: Order, instrumentName: string): Order {
  const instrument = ZolvantTypes.getInstrumentData(instrumentName);
  const rounded = (name: 'price' | 'trigger_price' | 'trigger_offset', type: PriceType) => {
    const price = order[name];
    return price !== undefined ? { [name]: roundPrice(type, instrument, price) } : undefined;
  };
  return {
    ...order,
    // A market order is sent without a price, or with 0
    ...(order.type !== 'market_limit' && rounded('price', order.advanced ?? 'limit')),
    ...rounded('trigger_price', 'trigger'),
    ...rounded('trigger_offset', 'offset'),
  };
}
