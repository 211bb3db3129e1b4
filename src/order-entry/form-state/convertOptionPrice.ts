import type { TickerRecord } from '../../api-client/types/instruments';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { getTickSizeStep } from '../../model/numbers/DecimalsAndSteps';
import { roundWithStepBaseAndBoundaries } from '../../model/numbers/roundWithStepBase';
import { getOrderPrices, type OrderPrices } from '../../model/options/getOrderPrices';
import { getAdvanced, type OptionOrderType } from './OptionOrderType';

type Form = { orderType: OptionOrderType; orderPrice: number | null; tickerData: TickerRecord | null };
type Instrument = ExtendedInstrumentRecord | null;

/** Percent; the exchange takes no volatility below it. */
const MIN_VOLATILITY = 0.1;
const CENT = 0.01;

/** The form's price in all three ways to write it; null while there is none, or nothing to convert it with. */
export function getFormPrices({ orderType, orderPrice, tickerData }: Form, instrument: Instrument): OrderPrices | null {
  if (orderPrice === null || !Number.isFinite(orderPrice)) return null;
  return getOrderPrices({
    price: orderPrice,
    advanced: getAdvanced(orderType),
    instrumentObj: instrument,
    indexPrice: tickerData?.index_price,
    underlyingPrice: tickerData?.underlying_price,
    interestRate: tickerData?.interest_rate,
  });
}

/** The form's price as another order type has it; null, which the ticker fills, where that can't be told. */
export function convertOptionPrice(form: Form, to: OptionOrderType, instrument: Instrument): number | null {
  if (to === 'market_limit') return null;
  if (Number.isNaN(form.orderPrice)) return Number.NaN;
  const prices = getFormPrices(form, instrument);
  if (!prices) return null;
  // No order has a price of 0, however little the option is worth
  if (to === 'implv') return Math.max(prices.priceImplv, MIN_VOLATILITY);
  if (to === 'usd') return Math.max(prices.priceUsd, CENT);
  const tick = getTickSizeStep(instrument?.instrument_name, prices.priceCrypto);
  return roundWithStepBaseAndBoundaries(prices.priceCrypto, tick, 'nearest', { min: tick });
}
