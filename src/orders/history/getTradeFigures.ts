/*
 * Works out a trade's price, size, base amount and index, each as a value with its unit and
 * decimals, ready to be spread into a row.
 */
import type { UserTradeRecord } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { getIndexFormat } from '../../trading/orders/getIndexFormat';
import { getOrderSize } from '../../trading/orders/getOrderSize';

/** A trade's figures with their units; amounts of a sell are negative. Undefined for an invalid instrument name. */
export function getTradeFigures(trade: UserTradeRecord) {
  const { instrument_name, direction, price, index_price } = trade;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  if (!parts) return undefined;
  const { priceUnit, priceDecimals } = getPriceAndSizeInfo(parts);
  const size = getOrderSize(trade);
  // Applies to both amounts but not to the prices: a sell with a size of 10 gives -10, a buy 10.
  // The base amount starts from `trade.amount` and borrows the decimals of the size.
  const sign = direction === 'sell' ? -1 : 1;

  return {
    parts,
    price: { value: price, unit: priceUnit, decimals: priceDecimals },
    size: { value: sign * size.amount, unit: size.unit, decimals: size.decimals },
    baseAmount: { value: sign * trade.amount, unit: parts.base_currency, decimals: size.decimals },
    index: { value: index_price, ...getIndexFormat(parts, index_price) },
  };
}
