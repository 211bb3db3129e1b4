import { shortUniqueID } from '../../api-client/connection/shortUniqueID';
import type { BlockRfqBuilderLeg } from '../../model/block-rfq/builderRecords';
import type { BlockRfqStrategyConfig } from '../../model/block-rfq/strategyConfigs';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { type BuilderMarket, type BuilderState, getStrategyConfig, isInRatioMode } from './BuilderState';

const withoutAmount = (leg: BlockRfqBuilderLeg): BlockRfqBuilderLeg => ({ ...leg, amount: undefined });

/**
 * In custom structures that settle in a coin, futures become options: only options and spot pairs can be added there.
 * Such a structure has futures only if it comes from an earlier RFQ.
 */
export function toCustomLeg(leg: BlockRfqBuilderLeg): BlockRfqBuilderLeg {
  const { id, currency, direction, productType } = leg;
  if (productType !== 'futures' || getCurrencySettings(currency).isStableCoin) return leg;
  return { id, currency, direction, productType: 'options', optionType: 'call' };
}

function layOutLegs(
  { legs, currency, optionType, selectedStrategy }: BuilderState,
  { productType, putOrCall, editableAmount, instrumentsConfig }: BlockRfqStrategyConfig,
  { productOptions }: BuilderMarket,
): BlockRfqBuilderLeg[] {
  const [first] = legs;
  const type = productType ?? first?.productType ?? 'options';
  const baseCurrency =
    first?.productType === type
      ? first.baseCurrency
      : productOptions[currency]?.find((option) => option.productType === type)?.baseCurrency;
  const otherCoin = currency === 'BTC' ? 'ETH' : 'BTC';
  return instrumentsConfig.amountCoef.map((coefficient, index) => ({
    id: legs[index]?.id ?? shortUniqueID(),
    productType: type,
    baseCurrency,
    currency: selectedStrategy === 'Cross Currency Spread' && index > 0 ? otherCoin : currency,
    direction: coefficient > 0 ? 'buy' : 'sell',
    amount: editableAmount ? undefined : coefficient,
    optionType: putOrCall ? optionType : instrumentsConfig.types?.[index] === 'C' ? 'call' : 'put',
  }));
}

/** Whether amounts are in US dollars. Only inverse futures have this. */
const isAmountInDollars = ({ legs: [first] }: BuilderState) => first?.productType === 'futures' && !first.baseCurrency;

/** Clears the total amount if its unit changes, or if it was hidden before: its unit may have changed meanwhile. */
export function changeStrategy(before: BuilderState, market: BuilderMarket, selectedStrategy: string): BuilderState {
  const state = changeLayout(before, market, selectedStrategy);
  const isKept = isInRatioMode(before) && isAmountInDollars(state) === isAmountInDollars(before);
  return isKept ? state : { ...state, totalAmount: undefined };
}

/** Lays out the legs of a strategy. A custom structure keeps the existing legs, a single leg the first of them. */
function changeLayout(before: BuilderState, market: BuilderMarket, selectedStrategy: string): BuilderState {
  const state: BuilderState = { ...before, selectedStrategy, hedgeMode: 'auto' };
  const config = getStrategyConfig(state);
  if (!config) return { ...state, legs: state.legs.map((leg) => toCustomLeg(withoutAmount(leg))) };
  if (selectedStrategy !== 'Single Leg') return { ...state, legs: layOutLegs(state, config, market) };
  // Nobody quotes a structure that only sells, and the side of a single leg can't be changed
  return { ...state, legs: state.legs.slice(0, 1).map((leg) => ({ ...withoutAmount(leg), direction: 'buy' })) };
}

/** Switches between calls and puts: for one leg of a custom structure, otherwise for all legs. */
export function changeOptionType(state: BuilderState, optionType: 'call' | 'put', index: number): BuilderState {
  const { legs } = state;
  const config = getStrategyConfig(state);
  const isMirrored = config?.shouldBeReversedOnOptionTypeChange && optionType !== state.optionType;
  const next = legs.map((leg, position) => {
    if (!config) return position === index ? { ...leg, optionType } : leg;
    const { id, amount, direction } = leg;
    return { ...((isMirrored && legs[legs.length - 1 - position]) || leg), id, amount, direction, optionType };
  });
  return { ...state, optionType, legs: next };
}
