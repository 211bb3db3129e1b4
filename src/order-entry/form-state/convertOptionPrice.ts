import type { TickerRecord } from '../../api-client/types/instruments';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { getTickSizeStep } from '../../model/numbers/DecimalsAndSteps';
import { roundWithStepBaseAndBoundaries } from '../../model/numbers/roundWithStepBase';
import { getOrderPrices, type OrderPrices } from '../../model/options/getOrderPrices';
import { getAdvanced, type OptionOrderType } from './OptionOrderType';

type Form = { orderType: OptionOrderType; orderPrice: number | null; tickerData: TickerRecord | null };
type Instrument = ExtendedInstrumentRecord | null;

/** In percent; the exchange accepts no lower volatility. */
const MIN_VOLATILITY = 0.1;
const CENT = 0.01;

/**
 * The form's price in all three units. Null while there is none, or while the ticker lacks the figures to convert it.
 */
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

/** The form's price converted for another order type. Null if that isn't possible; the ticker then fills it. */
export function convertOptionPrice(form: Form, to: OptionOrderType, instrument: Instrument): number | null {
  if (to === 'market_limit') return null;
  if (Number.isNaN(form.orderPrice)) return Number.NaN;
  const prices = getFormPrices(form, instrument);
  if (!prices) return null;
  // A price must not be 0, however little the option is worth
  if (to === 'implv') return Math.max(prices.priceImplv, MIN_VOLATILITY);
  if (to === 'usd') return Math.max(prices.priceUsd, CENT);
  const tick = getTickSizeStep(instrument?.instrument_name, prices.priceCrypto);
  return roundWithStepBaseAndBoundaries(prices.priceCrypto, tick, 'nearest', { min: tick });
}
