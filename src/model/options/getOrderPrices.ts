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
  /** In the option's own unit: the coin, or the quote currency of a linear option */
  priceCrypto: number;
  /** Percent, with one decimal; 0 for a price below any volatility */
  priceImplv: number;
};

type Quote = {
  price: number;
  /** What `price` is: "usd", "implv" for a volatility in percent, or else the option's own unit. */
  advanced?: OrderAdvanced;
  instrumentObj: ExtendedInstrumentRecord | null | undefined;
  // The ticker's
  indexPrice: number | undefined;
  underlyingPrice: number | undefined;
  interestRate: number | undefined;
};

const CENT = 0.01;

const toCents = (price: number) => roundWithStepBase(price, CENT);

/** An option's price in all three ways to write it; null while the option or its index and underlying price are unknown. */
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
    // Linear options of cheap coins trade in fractions of a cent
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
