import type { BlockRfqHedge } from '../../api-client/types/blockRfq.ts';
import type { Direction } from '../../api-client/types/instruments.ts';
import type { ComboLeg } from '../combos/comboNames.ts';
import { type ComboTicker, type ComboTickers, calculateComboTicker } from '../combos/comboTicker.ts';
import { sumOverLegs } from '../combos/sumOverLegs.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { Decimal } from '../numbers/Decimal.ts';
import { floatDivide, floatMultiply } from '../numbers/decimalArithmetic.ts';
import { findGCD } from './findGCD.ts';
import { areAllLegsWithRatio, areBaseCurrenciesTheSame, areQuoteCurrenciesTheSame } from './legAmounts.ts';

type BlockLeg = { instrument_name: string; direction: Direction; ratio?: number; amount?: number };

/** The structure of an RFQ that was sent or is being built. */
export type Block = {
  /** Either all legs have a ratio to the block's amount, or all have their own amount. */
  legs: readonly BlockLeg[];
  amount?: number;
  hedge?: Pick<BlockRfqHedge, 'instrument_name'>;
  combo_id?: string;
};

/** Figures are undefined until the tickers of all legs have what they need. */
export type BlockFigures = {
  /** For the whole amount. Undefined for structures without greeks. */
  greeks?: ComboTicker['greeks'];
  /** Prices are for one unit of the structure. */
  impliedBid?: number;
  impliedAsk?: number;
  mark?: number;
};

/** The legs with their total amounts, negative if sold. */
export function getSignedLegs({ legs, amount = 1 }: Block): ComboLeg[] {
  const haveRatios = areAllLegsWithRatio(legs);
  return legs.map((leg) => {
    const size = haveRatios ? floatMultiply(leg.ratio, amount) : (leg.amount ?? 0);
    return { instrument_name: leg.instrument_name, amount: leg.direction === 'buy' ? size : -size };
  });
}

/** In coins, for an amount of 1. Futures and spot pairs have no greeks; their delta is their size in coins. */
function getUnitDelta(instrumentName: string, ticker: ComboTicker | undefined, figure: 'delta' | 'netDelta') {
  if (ZolvantTypes.isOptionInstrument(instrumentName)) return ticker?.greeks[figure];
  if (!ZolvantTypes.isReversedFutureInstrument(instrumentName)) return 1;
  const mark = ticker?.priceSpread.mark;
  // As a decimal, since a rounded quotient times the amount could miss a whole number of coins
  return mark ? new Decimal(1).dividedBy(mark) : undefined;
}

/** Total delta in coins. The net delta subtracts the premium of inverse options, which is paid in the coin. */
export const calculateDelta = (
  legs: readonly ComboLeg[],
  tickers: ComboTickers,
  figure: 'delta' | 'netDelta',
): number | undefined =>
  sumOverLegs(legs)(({ instrument_name }) => getUnitDelta(instrument_name, tickers[instrument_name], figure));

function hasGreeks(legs: readonly ComboLeg[]): boolean {
  return (
    ZolvantTypes.isOptionInstrument(legs[0]?.instrument_name) &&
    legs.every(({ instrument_name }) => ZolvantTypes.isActiveInstrument(instrument_name)) &&
    areBaseCurrenciesTheSame(legs)
  );
}

/** Calculates prices and greeks without the hedge. For a single sold leg, bid and ask are swapped. */
export function calculateBlock(block: Block, tickers: ComboTickers): BlockFigures {
  const legs = getSignedLegs(block);
  const isFutureCombo = ZolvantTypes.isFutureComboInstrument(block.combo_id);
  const sums = calculateComboTicker(isFutureCombo ? { comboId: 'FS' } : undefined, tickers, legs, '');
  const unit = findGCD(legs.map(({ amount }) => amount));
  // Prices in dollars and in coins can't be added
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
