import { shortUniqueID } from '../../api-client/connection/shortUniqueID';
import type { BlockRfqBuilderLeg, BlockRfqProductType } from '../../model/block-rfq/builderRecords';
import { type BuilderMarket, type BuilderState, getStrategyConfig } from './BuilderState';
import { replaceLegs } from './changeCurrency';
import { toCustomLeg } from './changeStrategy';
import { getValidLeg } from './getValidLeg';

/** Changes the fields of a leg that are independent of the other legs. */
export const changeLeg = (
  state: BuilderState,
  index: number,
  changes: Partial<Pick<BlockRfqBuilderLeg, 'direction' | 'amount'>>,
): BuilderState => ({
  ...state,
  legs: state.legs.map((leg, position) => (position === index ? { ...leg, ...changes } : leg)),
});

/** Indexes of the legs that share the expiry ("e") or strike ("x") of the leg at `index` by the strategy's rules. */
export function getTargetLegIndexes(main: readonly string[] | undefined, index: number, slot: 'e' | 'x'): number[] {
  if (!main) return [index];
  const tokens = main.filter((token) => token.startsWith(slot));
  return tokens.flatMap((token, position) => (token === tokens[index] ? position : []));
}

function changeSlot(
  state: BuilderState,
  index: number,
  slot: 'e' | 'x',
  change: (leg: BlockRfqBuilderLeg) => BlockRfqBuilderLeg,
): BuilderState {
  const targets = getTargetLegIndexes(getStrategyConfig(state)?.instrumentsConfig.main, index, slot);
  return { ...state, legs: state.legs.map((leg, position) => (targets.includes(position) ? change(leg) : leg)) };
}

export const changeStrike = (state: BuilderState, strike: number, index: number): BuilderState =>
  changeSlot(state, index, 'x', (leg) => ({ ...leg, strike }));

export const changeExpiry = (
  state: BuilderState,
  { instruments }: BuilderMarket,
  expiry: string,
  index: number,
): BuilderState => changeSlot(state, index, 'e', (leg) => getValidLeg({ instruments, ...leg, expiry }));

/**
 * Changes the product of all legs of a strategy. In a custom structure, legs that already trade this product stay as
 * they are. A leg that was a spot pair continues in the pair's quote currency, and so does the RFQ: the user chose from
 * that currency's products.
 */
export function changeProduct(
  state: BuilderState,
  { instruments }: BuilderMarket,
  index: number,
  productType: BlockRfqProductType,
  baseCurrency?: string,
): BuilderState {
  const isCustom = state.selectedStrategy === 'Custom';
  const { [index]: changed } = state.legs;
  const currency = changed?.productType === 'spot' ? changed.currency : state.currency;
  const legs = state.legs.map((leg, position) => {
    const isOther = leg.productType !== productType;
    if (isCustom && position !== index && !isOther) return leg;
    return getValidLeg({
      instruments,
      ...leg,
      currency: isOther && leg.productType === 'spot' ? currency : leg.currency,
      productType,
      baseCurrency,
      amount: isOther || leg.baseCurrency !== baseCurrency ? undefined : leg.amount,
    });
  });
  return { ...replaceLegs(state, legs), currency: productType === 'spot' ? state.currency : currency };
}

/** `pair` is a name such as BTC_USDC. */
export function changeCoinPair(state: BuilderState, pair: string, index: number): BuilderState {
  const [baseCurrency, currency = ''] = pair.split('_');
  const legs = state.legs.map((leg, position) => {
    if (position !== index) return leg;
    const isSame = leg.baseCurrency === baseCurrency && leg.currency === currency;
    return { ...leg, baseCurrency, currency, amount: isSame ? leg.amount : undefined };
  });
  return { ...state, legs };
}

/** Adds a copy of the leg at `index`. Without an index, adds a new leg with the product of the last one. */
export function addLeg(state: BuilderState, index?: number): BuilderState {
  const { legs } = state;
  const copied = index === undefined ? undefined : legs[index];
  const last = legs.at(-1);
  if (!last) return state;
  const { currency, productType, optionType, baseCurrency } = last;
  const id = shortUniqueID();
  const leg = copied
    ? { ...copied, id }
    : toCustomLeg({ id, currency, productType, optionType, baseCurrency, direction: 'buy' });
  return { ...state, legs: [...legs, leg] };
}

/** A single remaining leg becomes a buy: nobody quotes a structure that only sells. */
export function removeLeg(state: BuilderState, index: number): BuilderState {
  const legs = state.legs.filter((_, position) => position !== index);
  const [only] = legs;
  return { ...state, legs: only && legs.length === 1 ? [{ ...only, direction: 'buy' }] : legs };
}
