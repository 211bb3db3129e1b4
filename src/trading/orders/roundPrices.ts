import type { OrderSpecification } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { PriceType } from './PriceType';
import { roundPrice } from './roundPrice';

type Prices = Pick<OrderSpecification, 'price' | 'trigger_price' | 'trigger_offset' | 'advanced'> &
  Partial<Pick<OrderSpecification, 'type'>>;

/**
 * What a form holds, with prices that the exchange takes. A field rounds its price when it is left, which on phones is
 * only after the press on the button.
 */
export function roundPrices<Order extends Prices>(order: Order, instrumentName: string): Order {
  const instrument = ZolvantTypes.getInstrumentData(instrumentName);
  const rounded = (name: 'price' | 'trigger_price' | 'trigger_offset', type: PriceType) => {
    const price = order[name];
    return price !== undefined ? { [name]: roundPrice(type, instrument, price) } : undefined;
  };
  return {
    ...order,
    // An order at the market goes without a price, or with one of 0
    ...(order.type !== 'market_limit' && rounded('price', order.advanced ?? 'limit')),
    ...rounded('trigger_price', 'trigger'),
    ...rounded('trigger_offset', 'offset'),
  };
}
