import type { Direction, TickerRecord } from '../../api-client/types/instruments.ts';
import type { ComboLeg } from '../combos/comboNames.ts';
import type { ComboTickers } from '../combos/comboTicker.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatAdd, floatDivide, floatMultiply, floatSubs } from '../numbers/decimalArithmetic.ts';
import { roundWithStepBase } from '../numbers/roundWithStepBase.ts';
import { calculateDelta } from './calculateBlock.ts';

/** A hedge for the delta of a structure. Figures are undefined until the tickers have what they need. */
export type BlockRfqHedgeValues = {
  /** 0 if there is no delta to hedge. */
  amount?: number;
  direction?: Direction;
  price?: number;
  /** Accepted prices, without the limits themselves. */
  priceRange?: { min: number; max: number };
  deltaForHedgedLegs?: number;
  indexPrice?: number;
};

/** Delta of the legs with the hedge's coin, in that coin. For inverse options, this is the net delta. */
export function calculateDeltaForHedgedLegs(
  legs: readonly ComboLeg[],
  hedgeInstrumentName: string,
  tickers: ComboTickers,
): number | undefined {
  const coin = ZolvantTypes.getInstrumentData(hedgeInstrumentName)?.base_currency;
  if (!coin || legs.length === 0) return undefined;
  const hedged = legs.filter((leg) => ZolvantTypes.getInstrumentData(leg.instrument_name)?.base_currency === coin);
  const areLinear = hedged.some(({ instrument_name }) => ZolvantTypes.isLinearOptionInstrument(instrument_name));
  return calculateDelta(hedged, tickers, areLinear ? 'delta' : 'netDelta');
}

/** Makers accept a hedge within 1 % of the mark price. */
export function getHedgePriceRange(mark: number): { min: number; max: number } {
  const room = floatDivide(mark, 100);
  return { min: floatSubs(mark, room), max: floatAdd(mark, room) };
}

/** The limits are not part of the range. */
export const isHedgePriceInRange = (price: number, range: { min: number; max: number } | undefined): boolean =>
  !range || (price > range.min && price < range.max);

/** Calculates the hedge of a structure. `legs` have their total amounts, negative if sold. */
export function calculateHedgeValues(
  legs: readonly ComboLeg[],
  hedgeInstrumentName: string,
  tickers: ComboTickers,
  hedgeTicker: Pick<TickerRecord, 'mark_price' | 'index_price'> | undefined,
): BlockRfqHedgeValues {
  const instrument = ZolvantTypes.getInstrumentData(hedgeInstrumentName);
  const mark = hedgeTicker?.mark_price;
  if (!instrument || !mark) return {};
  const { min_trade_amount: amountStep, block_trade_tick_size: priceStep } = instrument;
  const delta = calculateDeltaForHedgedLegs(legs, hedgeInstrumentName, tickers);
  // Amounts of inverse futures are in dollars
  const exposure = delta === undefined || instrument.isLinear ? delta : floatMultiply(delta, mark);
  return {
    ...(exposure !== undefined && {
      amount: amountStep ? roundWithStepBase(Math.abs(exposure), amountStep) : undefined,
      direction: exposure < 0 ? 'buy' : 'sell',
    }),
    ...(priceStep && {
      price: roundWithStepBase(mark, priceStep),
      priceRange: getHedgePriceRange(mark),
    }),
    deltaForHedgedLegs: delta,
    indexPrice: hedgeTicker.index_price,
  };
}
