import type { OrderEdit, OrderRecord } from '../../api-client/types/orders.ts';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts.ts';
import { isTriggerOrder } from '../../store/user/orderRules';

export type FigureName = 'amount' | 'contracts' | 'price' | 'display_amount' | 'trigger_price' | 'trigger_offset';

/** What can be changed of an order, by its names in the request. NaN is yet to be typed. */
export type OrderFigures = { [name in FigureName]?: number };

/** In the units that the order was placed in. Each has its field, and all of them go out with an edit. */
export function getOrderFigures(order: OrderRecord): OrderFigures {
  const { instrument_name, amount, contracts, display_amount, advanced, trigger_price, trigger_offset } = order;
  const price = advanced ? order[advanced] : order.price;
  const isTrigger = isTriggerOrder(order);
  const isInContracts = isAmountInContracts({ instrument: instrument_name });
  // Only to a combo, 0 is a price
  const isPrice = (figure: typeof price) =>
    !!figure || (figure === 0 && ZolvantTypes.isComboInstrument(instrument_name));
  return {
    ...(isInContracts ? { contracts: contracts ?? getAmountInContracts(instrument_name, amount) } : { amount }),
    // Without a limit price, a trigger order goes to the market
    ...((!isTrigger || (isPrice(price) && price !== 'market_price')) && { price: Number(price) }),
    ...(!isInContracts && display_amount && { display_amount }),
    ...(isTrigger && (trigger_offset ? { trigger_offset } : isPrice(trigger_price) && { trigger_price })),
  };
}

export function areValid(figures: OrderFigures, instrumentName: string): boolean {
  // Who takes on a combo may be paid for it
  const mayBeNegative = (name: string) =>
    (name === 'price' || name === 'trigger_price') && ZolvantTypes.isComboInstrument(instrumentName);
  return Object.entries(figures).every(
    ([name, figure]) => Number.isFinite(figure) && (figure > 0 || mayBeNegative(name)),
  );
}

export const writeEdit = ({ order_id, advanced }: OrderRecord, figures: OrderFigures): OrderEdit => ({
  order_id,
  ...figures,
  ...(advanced && { advanced }),
});
