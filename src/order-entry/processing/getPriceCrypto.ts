import type { TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpec } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getOrderPrices } from '../../model/options/getOrderPrices';

/** The order's price in the instrument's own unit, also when it is given in dollars or as a volatility. */
export function getPriceCrypto(order: OrderSpec, ticker: TickerRecord | null | undefined): number | undefined {
  const { instrument_name, price, advanced } = order;
  if (!advanced || price === undefined) return price;
  return getOrderPrices({
    price,
    advanced,
    instrumentObj: ZolvantTypes.getInstrumentData(instrument_name),
    indexPrice: ticker?.index_price,
    underlyingPrice: ticker?.underlying_price,
    interestRate: ticker?.interest_rate,
  })?.priceCrypto;
}
