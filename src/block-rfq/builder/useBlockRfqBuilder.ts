/*
 * Keeps one RFQ under construction in React state and returns it as a single object, merged with
 * the functions that change it and the values derived from it. The stored state is fitted to the
 * current market at render, and the hedge details, valid legs and amount steps are computed from
 * that fitted copy. A change runs on a fitted state, and its result is fitted again before it is
 * stored. The market comes from the store, so a new instrument list reaches the returned state
 * without a user action.
 */
import { useCallback, useMemo, useState } from 'react';
import type { Direction } from '../../api-client/types/instruments';
import type {
  BlockRfqBuilderLeg,
  BlockRfqHedgeMode,
  BlockRfqInitialStrategy,
  BlockRfqProductType,
} from '../../model/block-rfq/builderRecords';
import { findGCD } from '../../model/block-rfq/findGCD';
import { getCurrenciesFromCurrencyPair, getHedgeLegInstrumentName } from '../../model/block-rfq/instrumentNames';
import { getBlockRfqInstrumentData, getFutureExpiries } from '../../model/block-rfq/instrumentTree';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import { blockRfqInstruments, blockRfqProductOptionsSelector } from '../../store/selectors/blockRfqInstrumentSelectors';
import {
  type BuilderMarket,
  type BuilderState,
  createBuilderState,
  getStrategyConfig,
  getValidLegs,
  isInRatioMode,
} from './BuilderState';
import { changeCurrency } from './changeCurrency';
import { addHedgeLeg, changeHedge, getHedgePairs, removeHedgeLeg } from './changeHedge';
import { addLeg, changeCoinPair, changeExpiry, changeLeg, changeProduct, changeStrike, removeLeg } from './changeLegs';
import { changeOptionType, changeStrategy } from './changeStrategy';
import { fitToMarket } from './fitToMarket';

/**
 * Product type and currency are required; the other choices may be absent, so a leg that is only
 * partly filled in can be looked up too.
 */
type LegChoices = Pick<BlockRfqBuilderLeg, 'productType' | 'currency'> & Partial<BlockRfqBuilderLeg>;

/**
 * Builds the change functions once per market. They get the state from the updater instead of
 * closing over it, so they keep their identity while the user edits, and several calls in one
 * handler build on each other. Switching the hedge to custom mode relies on this: it sets price,
 * amount, direction and mode in a row.
 */
function useChanges(market: BuilderMarket, setState: (next: (state: BuilderState) => BuilderState) => void) {
  return useMemo(() => {
    // The inner fit is needed because the stored state may date from an earlier market, while the
    // user acted on the fitted one; indexes and values must refer to what was on screen. The outer
    // fit covers what the change itself brings in.
    const change = (next: (state: BuilderState) => BuilderState) =>
      setState((state) => fitToMarket(next(fitToMarket(state, market)), market));
    return {
      onCurrencyChange: (currency: string) => change((state) => changeCurrency(state, market, currency)),
      onStrategyChange: (name: string) => change((state) => changeStrategy(state, market, name)),
      onOptionTypeChange: (type: 'call' | 'put', index: number) =>
        change((state) => changeOptionType(state, type, index)),
      onAddLeg: (index?: number) => change((state) => addLeg(state, index)),
      onRemoveLeg: (index: number) => change((state) => removeLeg(state, index)),
      onDirectionChange: (direction: Direction, index: number) =>
        change((state) => changeLeg(state, index, { direction })),
      // Undefined is passed on as it is: a leg without an amount is a normal state while typing,
      // and validation reports it as missing_amounts.
      onAmountChange: (amount: number | undefined, index: number) =>
        change((state) => changeLeg(state, index, { amount })),
      onStrikeChange: (strike: number, index: number) => change((state) => changeStrike(state, strike, index)),
      onExpiryChange: (expiry: string, index: number) => change((state) => changeExpiry(state, market, expiry, index)),
      onProductTypeAndBaseCurrencyChange: (index: number, type: BlockRfqProductType, baseCurrency?: string) =>
        change((state) => changeProduct(state, market, index, type, baseCurrency)),
      onCoinPairChange: (pair: string, index: number) => change((state) => changeCoinPair(state, pair, index)),
      setTotalAmount: (totalAmount: number | undefined) => change((state) => ({ ...state, totalAmount })),
      setIsDiscloseIdentity: (isDiscloseIdentity: boolean) =>
        // The screen sets it on every focus, mostly to the same value
        change((state) => (state.isDiscloseIdentity === isDiscloseIdentity ? state : { ...state, isDiscloseIdentity })),
      setHedgeMode: (hedgeMode: BlockRfqHedgeMode) => change((state) => ({ ...state, hedgeMode })),
      // Here and in the next entry, the name on the right is the imported function, not the
      // property being defined.
      addHedgeLeg: () => change((state) => addHedgeLeg(state, market)),
      removeHedgeLeg: () => change(removeHedgeLeg),
      onHedgeCurrencyPairChange: (currencyPair: string) => change((state) => changeHedge(state, { currencyPair })),
      onHedgeExpiryChange: (expiry: string) => change((state) => changeHedge(state, { expiry })),
      onHedgeAmountChange: (amount: number | undefined) => change((state) => changeHedge(state, { amount })),
      onHedgePriceChange: (price: number | undefined) => change((state) => changeHedge(state, { price })),
      onHedgeDirectionChange: (direction: Direction) => change((state) => changeHedge(state, { direction })),
    };
  }, [market, setState]);
}

/**
 * Expects the fitted state. Without a hedge leg it still returns all its fields, with an empty
 * name and no expiries, so callers need no separate case.
 */
function describeHedge(state: BuilderState, market: BuilderMarket) {
  const { hedgeLeg } = state;
  const hedgeLegCurrencyPairs = getHedgePairs(state, market);
  // The name needs both the pair and the expiry, so it stays empty until an expiry is chosen.
  const hedgeLegInstrumentName = hedgeLeg?.expiry
    ? getHedgeLegInstrumentName(hedgeLeg.currencyPair, hedgeLeg.expiry)
    : '';
  const instrument = ZolvantTypes.getInstrumentData(hedgeLegInstrumentName);
  const family = hedgeLeg && getCurrenciesFromCurrencyPair(hedgeLeg.currencyPair);
  // An RFQ holds one hedge at most, so adding is disabled once there is one, or when no pair is on
  // offer. The steps use `||`, so a listed step of 0 becomes 1 as well as a missing one.
  return {
    hedgeLegCurrencyPairs,
    hedgeLegInstrumentName,
    isAddHedgeDisabled: !!hedgeLeg || hedgeLegCurrencyPairs.length === 0,
    futureExpiries: family ? getFutureExpiries({ instruments: market.instruments, ...family }) : [],
    amountStep: instrument?.min_trade_amount || 1,
    priceStep: instrument?.block_trade_tick_size || 1,
  };
}

/** The RFQ that is being built, with the functions that change it. The initial values are read only once. */
export function useBlockRfqBuilder({
  initialCurrency,
  initialState,
}: {
  initialCurrency: string;
  initialState?: BlockRfqInitialStrategy | null;
}) {
  const instruments = useAppSelector(blockRfqInstruments);
  const productOptions = useAppSelector((store) => blockRfqProductOptionsSelector(store, 'all'));
  // The identity of this object drives the fitting and the change functions. Built anew on each
  // render, it would defeat their memos and, through them, the memo of the returned object.
  const market = useMemo(() => ({ instruments, productOptions }), [instruments, productOptions]);
  const [held, setState] = useState(() => createBuilderState(initialCurrency, initialState, market));
  // Derived during render rather than stored by an effect, so no render shows legs that were
  // fitted to an older market. The stored state stays as it was until the next change.
  const state = useMemo(() => fitToMarket(held, market), [held, market]);
  const changes = useChanges(market, setState);

  // Picked out one by one so that the memos below depend on these fields alone: editing the hedge
  // price, for example, needn't rebuild the strategy config.
  const { legs, selectedStrategy, optionType, totalAmount } = state;
  const strategyConfig = useMemo(
    () => getStrategyConfig({ selectedStrategy, optionType }),
    [selectedStrategy, optionType],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: an instrument may expire meanwhile
  const validLegs = useMemo(
    () => getValidLegs({ legs, selectedStrategy, optionType, totalAmount }),
    [legs, selectedStrategy, optionType, totalAmount, instruments],
  );

  // Looks up in two steps: the instrument tree turns the leg's choices into a listed instrument,
  // whose name then leads to the data with units and steps. Undefined if either step finds
  // nothing.
  const findInstrument = useCallback(
    (leg: LegChoices) =>
      ZolvantTypes.getInstrumentData(getBlockRfqInstrumentData({ instruments, ...leg })?.instrument_name),
    [instruments],
  );
  /** The unit of a leg's amount; empty if no such instrument is listed. */
  const getSizeCurrency = useCallback((leg: LegChoices) => findInstrument(leg)?.orderCurrency ?? '', [findInstrument]);
  // Falls back to 1 only if the instrument or its step is missing; unlike the hedge steps above, a
  // 0 would be kept.
  const getAmountStepPerLeg = useCallback(
    (leg: LegChoices) => findInstrument(leg)?.min_trade_amount ?? 1,
    [findInstrument],
  );

  // Memoised as a whole because other hooks use this object as a memo dependency, such as those
  // for the pickers and the validation. In the spreads, a later entry replaces an earlier one of
  // the same name, so a new derived field must not reuse the name of a state field.
  return useMemo(
    () => ({
      ...state,
      ...changes,
      ...describeHedge(state, market),
      market,
      validLegs,
      strategyConfig,
      shouldShowTotalAmountInput: isInRatioMode(state),
      totalAmountStep: findGCD(state.legs.map(getAmountStepPerLeg)) ?? 1,
      getSizeCurrency,
      getAmountStepPerLeg,
    }),
    [state, changes, market, validLegs, strategyConfig, getSizeCurrency, getAmountStepPerLeg],
  );
}
