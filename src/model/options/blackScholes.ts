/** The inputs of the model that don't depend on the volatility. Prices are in dollars. */
type OptionTerms = {
  spot: number;
  /** The strike, discounted to today */
  presentStrike: number;
  years: number;
  /** ln(spot / strike) plus the interest until expiry */
  drift: number;
};

type OptionFigures = {
  /** "call"; anything else is priced as a put. */
  optionType: string | undefined;
  underlyingPrice: number;
  optionStrike: number;
  optionExpDays: number;
  interestRate: number;
  /** Linear options are quoted against the index, not the underlying future. */
  isLinear: boolean;
  indexPrice: number;
};

const LOWEST_VOLATILITY = 0.0001;
const HIGHEST_VOLATILITY = 5;
const FIRST_VOLATILITY = 0.5;
const PRICE_TOLERANCE = 0.00001;
const MAX_STEPS = 32;

/** Cumulative standard normal distribution, by approximation 26.2.17 of Abramowitz and Stegun. */
export function N(x: number): number {
  const k = 1 / (1 + 0.2316419 * Math.abs(x));
  const series = k * (0.31938153 + k * (-0.356563782 + k * (1.781477937 + k * (-1.821255978 + k * 1.330274429))));
  const tail = 0.3989422804014327 * Math.exp((-x * x) / 2) * series;
  return x < 0 ? tail : 1 - tail;
}

function termsOf({ underlyingPrice, optionStrike, optionExpDays, interestRate }: OptionFigures): OptionTerms {
  const years = optionExpDays / 365;
  const interest = interestRate * years;
  return {
    spot: underlyingPrice,
    presentStrike: Math.exp(-interest) * optionStrike,
    years,
    drift: Math.log(underlyingPrice / optionStrike) + interest,
  };
}

export function getBlackScholesCallPrice({ spot, presentStrike, years, drift }: OptionTerms, volatility: number) {
  const deviation = volatility * Math.sqrt(years);
  const d1 = drift / deviation + deviation / 2;
  return spot * N(d1) - presentStrike * N(d1 - deviation);
}

export function getBlackScholesPutPrice({ spot, presentStrike, years, drift }: OptionTerms, volatility: number) {
  const deviation = volatility * Math.sqrt(years);
  const d1 = drift / deviation + deviation / 2;
  return presentStrike * N(deviation - d1) - spot * N(-d1);
}

const modelOf = (optionType: string | undefined) =>
  optionType === 'call' ? getBlackScholesCallPrice : getBlackScholesPutPrice;

/** Option price in dollars; `priceIV` is the implied volatility in percent. */
export function getBlackScholesPrice({ priceIV, ...figures }: OptionFigures & { priceIV: number }): number {
  const { optionType, isLinear, indexPrice, underlyingPrice } = figures;
  const price = modelOf(optionType)(termsOf(figures), priceIV / 100);
  return isLinear && indexPrice ? (price * indexPrice) / underlyingPrice : price;
}

/**
 * Implied volatility as a fraction, found by bisection. Takes at most 33 model prices, since it runs for every row of
 * an order book. Returns the nearest limit for prices that no volatility explains, and 0.5 if the price is NaN.
 */
export function getBlackScholesImpliedVolatility({ priceUSD, ...figures }: OptionFigures & { priceUSD: number }) {
  const { optionType, isLinear, indexPrice, underlyingPrice } = figures;
  const target = isLinear && indexPrice ? (priceUSD * underlyingPrice) / indexPrice : priceUSD;
  const terms = termsOf(figures);
  const model = modelOf(optionType);

  let volatility = FIRST_VOLATILITY;
  let [low, high] = [LOWEST_VOLATILITY, HIGHEST_VOLATILITY];
  let difference = model(terms, volatility) - target;
  for (let step = 0; step < MAX_STEPS && Math.abs(difference) > PRICE_TOLERANCE; step += 1) {
    if (difference < 0) low = volatility;
    else high = volatility;
    volatility = (low + high) / 2;
    difference = model(terms, volatility) - target;
  }
  return volatility;
}
