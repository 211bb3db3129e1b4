import type { BlockRfqHedgeLeg } from '../../model/block-rfq/builderRecords';
import { getCurrenciesFromCurrencyPair } from '../../model/block-rfq/instrumentNames';
import { getFutureExpiries, getHedgeLegCurrencyPairs } from '../../model/block-rfq/instrumentTree';
import type { BuilderMarket, BuilderState } from './BuilderState';

const PERPETUAL = 'PERPETUAL';

/** The currency pairs of the futures that can hedge the current legs. */
export function getHedgePairs({ legs }: Pick<BuilderState, 'legs'>, { instruments }: BuilderMarket): string[] {
  // A structure of futures only has no hedge, but in an option structure, any leg may be a future
  const first = legs.find(({ productType }) => productType !== 'futures');
  if (!first) return [];
  const baseCurrencies = legs.flatMap(({ baseCurrency }) => baseCurrency || []);
  return getHedgeLegCurrencyPairs({ instruments, ...first, baseCurrencies });
}

export const removeHedgeLeg = (state: BuilderState): BuilderState => ({
  ...state,
  hedgeLeg: undefined,
  hedgeMode: 'auto',
});

export function addHedgeLeg(state: BuilderState, market: BuilderMarket): BuilderState {
  const [currencyPair] = getHedgePairs(state, market);
  return currencyPair ? { ...state, hedgeLeg: { currencyPair, direction: 'sell', expiry: PERPETUAL } } : state;
}

/** A new currency pair resets the hedge to that pair's perpetual. Without a hedge, nothing changes. */
export function changeHedge(state: BuilderState, changes: Partial<BlockRfqHedgeLeg>): BuilderState {
  const { hedgeLeg } = state;
  if (!hedgeLeg) return state;
  const fresh = changes.currencyPair ? { expiry: PERPETUAL, amount: undefined, price: undefined } : {};
  return { ...state, hedgeLeg: { ...hedgeLeg, ...fresh, ...changes } };
}

/** Amounts of linear futures are in the base coin, those of inverse futures in US dollars. */
const getAmountUnit = (currencyPair: string) => getCurrenciesFromCurrencyPair(currencyPair).baseCurrency ?? 'USD';

function isHedgeListed({ currencyPair, expiry }: BlockRfqHedgeLeg, { instruments }: BuilderMarket): boolean {
  return getFutureExpiries({ instruments, ...getCurrenciesFromCurrencyPair(currencyPair) }).includes(expiry ?? '');
}

/** After a change of the legs, moves the hedge to a pair that can still hedge them, or removes it. */
export function fitHedgeToLegs(state: BuilderState, market: BuilderMarket): BuilderState {
  const { hedgeLeg } = state;
  if (!hedgeLeg) return state;
  const pairs = getHedgePairs(state, market);
  const [currencyPair] = pairs;
  if (!currencyPair) return removeHedgeLeg(state);
  if (pairs.includes(hedgeLeg.currencyPair)) {
    // An expired hedge starts over with the perpetual
    return isHedgeListed(hedgeLeg, market) ? state : changeHedge(state, { currencyPair: hedgeLeg.currencyPair });
  }
  const amount = getAmountUnit(currencyPair) === getAmountUnit(hedgeLeg.currencyPair) ? hedgeLeg.amount : undefined;
  return { ...state, hedgeLeg: { ...hedgeLeg, currencyPair, amount } };
}
