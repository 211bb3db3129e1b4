import type { BlockRfqHedge } from '../../api-client/types/blockRfq.ts';
import type { Direction } from '../../api-client/types/instruments.ts';
import type { ComboLeg } from '../combos/comboNames.ts';
import { type ComboTicker, calculateComboTicker } from '../combos/comboTicker.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatAdd, floatDivide, floatMultiply } from '../numbers/decimalArithmetic.ts';
import { findGCD } from './findGCD.ts';
import { areAllLegsWithRatio, areBaseCurrenciesTheSame } from './legAmounts.ts';

export type ComboTickers = Readonly<Record<string, ComboTicker | undefined>>;

type BlockLeg = { instrument_name: string; direction: Direction; ratio?: number; amount?: number };

/** A structure of an RFQ, or of one that is being built. */
export type Block = {
  /** Each with a ratio of the block's amount, or each with an amount of its own. */
  legs: readonly BlockLeg[];
  amount?: number;
  hedge?: Pick<BlockRfqHedge, 'instrument_name'>;
  combo_id?: string;
};

/** A figure is undefined until every leg has reported what it needs. */
export type BlockFigures = {
  /** Of the whole amount. Undefined for structures that have none. */
  greeks?: ComboTicker['greeks'];
  /** Prices are those of one unit of the ratios. */
  impliedBid?: number;
  impliedAsk?: number;
  mark?: number;
};

/** The legs with their whole amounts, below 0 if sold. */
export function getSignedLegs({ legs, amount = 1 }: Block): ComboLeg[] {
  const haveRatios = areAllLegsWithRatio(legs);
  return legs.map((leg) => {
    const size = haveRatios ? floatMultiply(leg.ratio, amount) : (leg.amount ?? 0);
    return { instrument_name: leg.instrument_name, amount: leg.direction === 'buy' ? size : -size };
  });
}

/** Spot pairs and linear futures move as their coin does. Their tickers have no greeks. */
export function hasDeltaOfOne(instrumentName: string): boolean {
  const parts = ZolvantTypes.splitInstrument(instrumentName);
  return !!parts && (parts.isSpot || (parts.isLinear && parts.isFuture));
}

function hasGreeks(legs: readonly ComboLeg[]): boolean {
  return (
    ZolvantTypes.isOptionInstrument(legs[0]?.instrument_name) &&
    legs.every(({ instrument_name }) => ZolvantTypes.isActiveInstrument(instrument_name)) &&
    areBaseCurrenciesTheSame(legs)
  );
}

/** The hedge doesn't count. A single sold leg keeps its own mark price, and its ask is what it bids. */
export function calculateBlock(block: Block, tickers: ComboTickers): BlockFigures {
  const legs = getSignedLegs(block);
  const isFutureCombo = ZolvantTypes.isFutureComboInstrument(block.combo_id);
  const sums = calculateComboTicker(isFutureCombo ? { comboId: 'FS' } : undefined, tickers, legs, '');
  const unit = findGCD(legs.map(({ amount }) => amount));
  const perUnit = (sum: number | undefined) => (unit && sum !== undefined ? floatDivide(sum, unit) : undefined);
  const isLinear = ZolvantTypes.isLinearOptionInstrument(legs[0]?.instrument_name);
  const delta = legs
    .filter(({ instrument_name }) => hasDeltaOfOne(instrument_name))
    .reduce((sum, { amount }) => (sum === undefined ? sum : floatAdd(sum, amount)), sums.greeks.delta);
  return {
    greeks: hasGreeks(legs)
      ? { ...sums.greeks, delta, netDelta: isLinear ? undefined : sums.greeks.netDelta }
      : undefined,
    impliedBid: perUnit(sums.priceSpread.impliedBid),
    impliedAsk: perUnit(sums.priceSpread.impliedAsk),
    mark: perUnit(sums.priceSpread.mark),
  };
}
