/*
 * Moves a builder state to another currency. Each leg passes through moveLeg for a product the
 * currency offers, through toCustomLeg in a custom structure, and through getValidLeg, which drops
 * choices without a listed instrument. replaceLegs then settles the amounts, matching new legs to
 * old ones by position, so the legs must keep their order.
 */
import type { BlockRfqBuilderLeg } from '../../model/block-rfq/builderRecords';
import { getStrategySelectorOptions } from '../../model/block-rfq/strategyNames';
import type { BlockRfqProductOption } from '../../store/selectors/blockRfqInstrumentSelectors';
import { type BuilderMarket, type BuilderState, isInRatioMode } from './BuilderState';
import { changeStrategy, toCustomLeg } from './changeStrategy';
import { getValidLeg } from './getValidLeg';

/**
 * The base currency has to be set to count as a match, so a leg without one can't match an option
 * that lacks one too. Without options the result is undefined.
 */
function findReplacement(leg: BlockRfqBuilderLeg, options: readonly BlockRfqProductOption[]) {
  return (
    options.find(({ productType }) => productType === leg.productType) ??
    options.find(({ baseCurrency }) => leg.baseCurrency && baseCurrency === leg.baseCurrency) ??
    options[0]
  );
}

function moveLeg(leg: BlockRfqBuilderLeg, currency: string, options: readonly BlockRfqProductOption[]) {
  const isOffered = options.some(
    ({ productType, baseCurrency }) => productType === leg.productType && baseCurrency === leg.baseCurrency,
  );
  const replacement = isOffered ? undefined : findReplacement(leg, options);
  // Reached if the product exists in the new currency, and also if that currency has no products;
  // the amount stays in both cases.
  if (!replacement) return { ...leg, currency };
  const { productType, baseCurrency } = replacement;
  return {
    ...leg,
    currency,
    productType,
    baseCurrency: productType === 'spot' ? leg.baseCurrency : baseCurrency,
    amount: currency === leg.currency ? leg.amount : undefined,
  };
}

/**
 * Sets new legs, whose amounts are cleared where their unit has changed. In a strategy, though, these are ratios
 * without a unit: they stay, and the total amount is cleared instead.
 */
export function replaceLegs(state: BuilderState, legs: BlockRfqBuilderLeg[]): BuilderState {
  const isCleared = legs.some((leg, index) => leg.amount === undefined && state.legs[index]?.amount !== undefined);
  if (!isCleared || !isInRatioMode(state)) return { ...state, legs };
  // Takes the ratios back from the old legs by index, so a 1 : -1 spread stays 1 : -1.
  const withCoefficients = legs.map((leg, index) => ({ ...leg, amount: state.legs[index]?.amount }));
  return { ...state, legs: withCoefficients, totalAmount: undefined };
}

/** Moves the structure to another currency, as far as the same products exist there, and removes the hedge. */
export function changeCurrency(before: BuilderState, market: BuilderMarket, currency: string): BuilderState {
  const { selectedStrategy } = before;
  const isOffered = getStrategySelectorOptions(currency).some((one) => one.value === selectedStrategy && !one.disabled);
  const isKept = selectedStrategy === 'Custom' || isOffered;
  const state = isKept ? before : changeStrategy(before, market, 'Custom');
  const options = market.productOptions[currency] ?? [];
  const legs = state.legs.map((leg) => {
    const moved = moveLeg(leg, currency, options);
    // Has to follow moveLeg, because toCustomLeg decides by the leg's new currency whether futures
    // may stay.
    const fitting = state.selectedStrategy === 'Custom' ? toCustomLeg(moved) : moved;
    return getValidLeg({ instruments: market.instruments, ...fitting });
  });
  return { ...replaceLegs(state, legs), currency, hedgeLeg: undefined, hedgeMode: 'auto' };
}
