import type { BlockRfqHedge } from '../../api-client/types/blockRfq.ts';
import type { Direction } from '../../api-client/types/instruments.ts';
import type { ComboLeg } from '../combos/comboNames.ts';
import { type ComboTicker, calculateComboTicker } from '../combos/comboTicker.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatAdd, floatDivide, floatMultiply } from '../numbers/decimalArithmetic.ts';
import { findGCD } from './findGCD.ts';
import { areAllLegsWithRatio, areBaseCurrenciesTheSame, areQuoteCurrenciesTheSame } from './legAmounts.ts';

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

/** In coins. Futures and spot pairs have no greeks: they move as the coins do that they stand for. */
function getLegDelta(
  { instrument_name, amount }: ComboLeg,
  ticker: ComboTicker | undefined,
  figure: 'delta' | 'netDelta',
): number | undefined {
  if (ZolvantTypes.isOptionInstrument(instrument_name)) {
    const delta = ticker?.greeks[figure];
    return delta === undefined ? undefined : floatMultiply(delta, amount);
  }
  if (!ZolvantTypes.isReversedFutureInstrument(instrument_name)) return amount;
  const mark = ticker?.priceSpread.mark;
  return mark ? floatDivide(amount, mark) : undefined;
}

/** In coins. The net delta leaves out what inverse options are paid with in the coin itself. */
export function calculateDelta(
  legs: readonly ComboLeg[],
  tickers: ComboTickers,
  figure: 'delta' | 'netDelta',
): number | undefined {
  let sum = 0;
  for (const leg of legs) {
    const delta = getLegDelta(leg, tickers[leg.instrument_name], figure);
    if (delta === undefined) return undefined;
    sum = floatAdd(sum, delta);
  }
  return sum;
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
  // Dollars and coins make no price together
  const canBeSummed = areQuoteCurrenciesTheSame(legs);
  const perUnit = (sum: number | undefined) =>
    unit && canBeSummed && sum !== undefined ? floatDivide(sum, unit) : undefined;
  const isLinear = ZolvantTypes.isLinearOptionInstrument(legs[0]?.instrument_name);
  return {
    greeks: hasGreeks(legs)
      ? {
          ...sums.greeks,
          delta: calculateDelta(legs, tickers, 'delta'),
          netDelta: isLinear ? undefined : calculateDelta(legs, tickers, 'netDelta'),
        }
      : undefined,
    impliedBid: perUnit(sums.priceSpread.impliedBid),
    impliedAsk: perUnit(sums.priceSpread.impliedAsk),
    mark: perUnit(sums.priceSpread.mark),
  };
}
