import type { OrderEdit, OrderRecord } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts';
import { isTriggerOrder } from '../../store/user/orderRules';

export type FigureName = 'amount' | 'contracts' | 'price' | 'display_amount' | 'trigger_price' | 'trigger_offset';

/** The figures of an order that can be edited, by their names in the request. NaN for an unfinished text. */
export type OrderFigures = { [name in FigureName]?: number };

/** In the units in which the order was placed. Each figure has a field, and an edit sends all of them. */
export function getOrderFigures(order: OrderRecord): OrderFigures {
  const { instrument_name, amount, contracts, display_amount, advanced, trigger_price, trigger_offset } = order;
  const price = advanced ? order[advanced] : order.price;
  const isTrigger = isTriggerOrder(order);
  const isInContracts = isAmountInContracts({ instrument: instrument_name });
  // Only combos can have a price of 0
  const isPrice = (figure: typeof price) =>
    !!figure || (figure === 0 && ZolvantTypes.isComboInstrument(instrument_name));
  return {
    ...(isInContracts ? { contracts: contracts ?? getAmountInContracts(instrument_name, amount) } : { amount }),
    // A trigger order without a limit price becomes a market order
    ...((!isTrigger || (isPrice(price) && price !== 'market_price')) && { price: Number(price) }),
    ...(!isInContracts && display_amount && { display_amount }),
    ...(isTrigger && (trigger_offset ? { trigger_offset } : isPrice(trigger_price) && { trigger_price })),
  };
}

export function areValid(figures: OrderFigures, instrumentName: string): boolean {
  // A combo may have a negative price
  const mayBeNegative = (name: string) =>
    (name === 'price' || name === 'trigger_price') && ZolvantTypes.isComboInstrument(instrumentName);
  return Object.entries(figures).every(
    ([name, figure]) => Number.isFinite(figure) && (figure > 0 || mayBeNegative(name)),
  );
}

export const toOrderEdit = ({ order_id, advanced }: OrderRecord, figures: OrderFigures): OrderEdit => ({
  order_id,
  ...figures,
  ...(advanced && { advanced }),
});
