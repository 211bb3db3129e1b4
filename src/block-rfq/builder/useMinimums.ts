/*
 * Works out the minimum amounts that the validation compares with, one set for the legs and one
 * for the hedge. Both may depend on live prices, so the results pass through useLastKnown, which
 * bridges the moments when a value is undefined.
 */
import { useMemo } from 'react';
import { useTickers } from '../../live/useTickers';
import { getBlockRfqInstrumentData } from '../../model/block-rfq/instrumentTree';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { floatDivide } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';
import { useBlockRfqBuilderContext } from './BlockRfqBuilderProvider';
import { type BlockRfqAmountRequirement, getAmountRequirements, needsPrices } from './minimums';
import { useBlockRfqHedgeLegValues } from './useBlockRfqHedgeLegValues';
import { useLastKnown } from './useLastKnown';

/**
 * Defined outside the hooks to keep one reference across renders; useLastKnown requires this of
 * the empty list.
 */
const UPDATE_INTERVAL = { updateInterval: 1000 };
const NO_REQUIREMENTS: BlockRfqAmountRequirement[] = [];

/** The minimum amounts for the current legs. Reaching one of them is enough. */
export function useBlockRfqAmount(): BlockRfqAmountRequirement[] {
  const builder = useBlockRfqBuilderContext();
  const { legs, market, totalAmountStep } = builder;
  // A leg without a listed instrument adds no name, as flatMap drops the empty array.
  const names = legs.flatMap((leg) => getBlockRfqInstrumentData({ ...market, ...leg })?.instrument_name ?? []);
  // Hooks can't be called conditionally, so an empty list of names stands for "no prices needed".
  const tickers = useTickers(needsPrices(builder) ? names : [], UPDATE_INTERVAL);
  const requirements = useMemo(
    () => getAmountRequirements(builder, market, totalAmountStep, tickers),
    [builder, market, totalAmountStep, tickers],
  );
  return useLastKnown(requirements, NO_REQUIREMENTS);
}

/**
 * The smallest hedge that makes an RFQ valid although its legs are below their minimum. Null without a hedge, or while
 * it isn't known.
 */
export function useBlockRfqHedgeAmount(): { minHedgeLegAmount: number | null; minHedgeLegAmountCurrency?: string } {
  const { hedgeLeg, hedgeLegInstrumentName } = useBlockRfqBuilderContext();
  const { price } = useBlockRfqHedgeLegValues();
  const instrument = ZolvantTypes.getInstrumentData(hedgeLegInstrumentName);
  const min = instrument?.block_trade_min_trade_amount || 1;
  // For a linear instrument the minimum is divided by the price: 100000 at a price of 50000 gives
  // 2. Without a price the next line discards the result.
  const inHedgeUnit = instrument?.isLinear ? floatDivide(min, price) : min;
  // Rounded up, since rounding down could land below the minimum: 2.03 with a step of 0.1 becomes
  // 2.1.
  const known = price ? roundWithStepBase(inHedgeUnit, instrument?.min_trade_amount || 1, 'ceiling') : undefined;
  // The instrument name is the subject, so the minimum of one hedge isn't carried over to another.
  const minHedgeLegAmount = useLastKnown<number | null>(known, null, hedgeLegInstrumentName);
  return {
    minHedgeLegAmount: hedgeLeg ? minHedgeLegAmount : null,
    minHedgeLegAmountCurrency: instrument?.orderCurrency,
  };
}
