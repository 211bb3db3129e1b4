import { exchangeNow } from '../../api-client/client/exchangeClock.ts';
import type { OrderAdvanced } from '../../api-client/types/enums.ts';
import type { ExtendedInstrumentRecord } from '../instruments/ZolvantTypes.ts';
import { getTickSizeStep } from '../numbers/DecimalsAndSteps.ts';
import { floatDivide, floatMultiply } from '../numbers/decimalArithmetic.ts';
import { roundWithStepBase } from '../numbers/roundWithStepBase.ts';
import { getBlackScholesImpliedVolatility, getBlackScholesPrice } from './blackScholes.ts';

const DAY = 86_400_000;

export type OrderPrices = {
  priceUsd: number;
  /** As the option is quoted: in the coin, or in the quote currency of a linear option */
  priceCrypto: number;
  /** Implied volatility in percent, with one decimal; 0 if the price is too low for any */
  priceImplv: number;
};

type Quote = {
  price: number;
  /** Unit of `price`: "usd", "implv" for a volatility in percent, otherwise as the option is quoted. */
  advanced?: OrderAdvanced;
  instrumentObj: ExtendedInstrumentRecord | null | undefined;
  // From the ticker
  indexPrice: number | undefined;
  underlyingPrice: number | undefined;
  interestRate: number | undefined;
};

const CENT = 0.01;

const toCents = (price: number) => roundWithStepBase(price, CENT);

/** Converts an option's price to all three units; null while the instrument or its ticker is unknown. */
export function getOrderPrices(quote: Quote): OrderPrices | null {
  const { price, advanced, instrumentObj, indexPrice, underlyingPrice, interestRate } = quote;
  if (!instrumentObj || !indexPrice || !underlyingPrice) return null;

  const { instrument_name, isLinearOption: isLinear, option_type, strike = 0, expiration_timestamp } = instrumentObj;
  const option = {
    optionType: option_type,
    underlyingPrice,
    optionStrike: strike,
    optionExpDays: roundWithStepBase(Math.abs(exchangeNow() - expiration_timestamp) / DAY, 0.0001),
    interestRate: typeof interestRate === 'number' ? interestRate : 0,
    isLinear,
    indexPrice,
  };
  const toTick = (coinPrice: number) => roundWithStepBase(coinPrice, getTickSizeStep(instrument_name, coinPrice));
  const volatilityAt = (priceUSD: number) =>
    roundWithStepBase(getBlackScholesImpliedVolatility({ ...option, priceUSD }) * 100, 0.1);

  if (advanced === 'implv') {
    const modelPrice = getBlackScholesPrice({ ...option, priceIV: price });
    // The tick size of linear options on cheap coins is below a cent
    const linearStep = Math.min(getTickSizeStep(instrument_name, modelPrice) || CENT, CENT);
    const priceCrypto = isLinear
      ? roundWithStepBase(modelPrice, linearStep)
      : toTick(floatDivide(toCents(modelPrice), underlyingPrice));
    return { priceCrypto, priceUsd: toCents(floatMultiply(priceCrypto, indexPrice)), priceImplv: price };
  }
  if (advanced === 'usd') {
    const priceCrypto = toTick(floatDivide(price, indexPrice));
    const priceImplv = volatilityAt(toCents(floatMultiply(priceCrypto, underlyingPrice)));
    return { priceCrypto, priceUsd: price, priceImplv };
  }
  return {
    priceCrypto: price,
    priceUsd: toCents(floatMultiply(price, indexPrice)),
    priceImplv: volatilityAt(isLinear ? price : toCents(floatMultiply(price, underlyingPrice))),
  };
}
