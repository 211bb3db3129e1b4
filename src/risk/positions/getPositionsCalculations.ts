/*
 * Calculates profit, margins, greeks and return for each position that has market data.
 * `getPositionsCalculations` fixes what depends on the page's currency, then looks up the market
 * record and index price of each position and passes them to `calculatePosition`. That function
 * branches on three kinds of instrument: options, inverse futures and linear futures, whose greeks
 * and scenarios need no model. Amounts are calculated in the instrument's own currency first and
 * converted to dollars at the end.
 */
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { Currency, CurrencyType, PositionType } from '../enums';
import { getInstrumentType, isLinearOptionInstrument } from '../instruments/instrumentNames';
import { getIVMoves } from '../margins/marginParams';
import {
  calculateFutureRiskValues,
  calculateOptionRiskValues,
  createEmptyTotalRow,
  type ScenarioMatrix,
  type WorstColumn,
} from '../margins/scenarios';
import { calculatePositionSmMargin, type PositionSmMargin } from '../margins/standardMargins';
import { getGreeks, type PositionGreeks } from '../options/greeks';
import { calculateFuturePnl, calculateOptionPnl } from '../profit/currentPnl';
import { calculateLinearFuturePoint } from '../profit/futurePoints';
import type { AnalyticsMarketData, AnalyticsPosition, MarketDataByName } from '../records';

/**
 * The dollar values are the others times the factor that also converts the profit, so the two
 * pairs must be changed together.
 */
export type MarginValues = { im: number; imUsd: number; mm: number; mmUsd: number };

/** Figures of a position, in the coin or, for linear instruments, in the quote currency. */
export type PositionCalculations = {
  contingency: number;
  contingencyUsd: number;
  pmMargins: MarginValues;
  /**
   * Has one entry for each move of the page's currency, for linear futures too.
   */
  pmMarginsForMoves: ScenarioMatrix;
  smMargins: PositionSmMargin & MarginValues;
  pnl: number;
  pnlUsd: number;
  greeks: PositionGreeks;
  /** In percent. */
  roi: number;
};

/**
 * Positions without market data have no entry, so a lookup by `uuid` can give undefined despite
 * the type.
 */
export type PositionsCalculationsResult = {
  /** By the position's `uuid`. */
  positionsCalculations: Record<string, PositionCalculations>;
  worstColumn: WorstColumn;
  range: { min: number; max: number };
};

/** Current profit of an option or an inverse future. */
export const calculatePnl = (
  { instrument, amount, averagePrice }: AnalyticsPosition,
  { markPrice, underlyingPrice }: AnalyticsMarketData,
  type: CurrencyType,
): number =>
  getInstrumentType(instrument) === PositionType.Future
    ? calculateFuturePnl(type, amount, averagePrice, markPrice)
    : calculateOptionPnl(instrument, type, amount, averagePrice, underlyingPrice, markPrice);

/**
 * Uses the expiry value of the future's profit line, with the given price as the point. In fiat,
 * an amount of -2 bought at 16000 gives -8000 at 20000.
 */
export const calculateLinearFuturePnl = (
  { amount, averagePrice }: AnalyticsPosition,
  price: number,
  type: CurrencyType,
): number => calculateLinearFuturePoint(type, averagePrice, price, amount).expirePt;

/**
 * Linear futures must be handled before this call, because whatever is not an option is calculated
 * as an inverse future here.
 */
export const calculatePmMarginsForMoves = (
  position: AnalyticsPosition,
  moves: readonly number[],
  marketData: AnalyticsMarketData,
): ScenarioMatrix =>
  getInstrumentType(position.instrument) === PositionType.Option
    ? calculateOptionRiskValues(position, moves, marketData)
    : calculateFutureRiskValues(position.amount, moves, marketData.markPrice);

function getRoi(position: AnalyticsPosition, markPrice: number, pnl: number, initialMargin: number): number {
  const { instrument, averagePrice } = position;
  // Options and linear futures are measured by the price change since entry: from 0.1 to 0.05 is
  // -50. Inverse futures are measured by their profit relative to the initial margin, both in
  // coins.
  if (getInstrumentType(instrument) !== PositionType.Future) return ((markPrice - averagePrice) / averagePrice) * 100;
  // An empty position has no margin and no return
  return initialMargin === 0 ? 0 : (pnl / initialMargin) * 100;
}

function calculatePosition(
  position: AnalyticsPosition,
  marketData: AnalyticsMarketData,
  indexPrice: number,
  moves: readonly number[],
  isGammaInUsd: boolean,
  evaluationTime: number,
): PositionCalculations {
  const { instrument, amount } = position;
  const { markPrice, underlyingPrice } = marketData;
  const type = getInstrumentType(instrument);
  const isLinearFuture = type === PositionType.LinearFuture;
  // An inverse future is converted at its own mark price, an option at the price of its
  // underlying.
  const coinPrice = type === PositionType.Future ? markPrice : underlyingPrice;
  // Linear instruments already have their figures in the quote currency, which counts as one
  // dollar.
  const toUsd = isLinearFuture || isLinearOptionInstrument(instrument) ? 1 : coinPrice;

  const margins = calculatePositionSmMargin(position, indexPrice, marketData);
  // `calculatePnl` does not cover linear futures, so they need their own branch and give a profit
  // in fiat.
  const pnl = isLinearFuture
    ? calculateLinearFuturePnl(position, markPrice, CurrencyType.FIAT)
    : calculatePnl(position, marketData, CurrencyType.CRYPTO);
  return {
    contingency: 0,
    contingencyUsd: 0,
    pmMargins: { im: 0, imUsd: 0, mm: 0, mmUsd: 0 },
    pmMarginsForMoves: isLinearFuture
      ? createEmptyTotalRow(moves.length)
      : calculatePmMarginsForMoves(position, moves, marketData),
    smMargins: { ...margins, imUsd: margins.im * toUsd, mmUsd: margins.mm * toUsd },
    pnl,
    pnlUsd: pnl * toUsd,
    greeks: isLinearFuture
      ? { delta: amount, netDelta: amount * markPrice, gamma: 0, vega: 0, theta: 0, rho: 0 }
      : getGreeks(amount, type, isGammaInUsd, instrument, marketData, evaluationTime, exchangeNow()),
    roi: getRoi(position, markPrice, pnl, margins.im),
  };
}

/** Calculates the figures of all positions with market data. */
export function getPositionsCalculations(
  pageCurrency: Currency,
  evaluationTime: number,
  positions: readonly AnalyticsPosition[],
  marketData: MarketDataByName,
  indices: Readonly<Partial<Record<string, number>>>,
): PositionsCalculationsResult {
  // Taken once for the page, so that the scenarios of all positions have the same moves.
  const moves = getIVMoves(pageCurrency);
  // On these pages positions in different coins can appear together, and their gammas are only
  // comparable in dollars.
  const isGammaInUsd = pageCurrency === Currency.ALL || pageCurrency === Currency.USDC;
  const positionsCalculations: Record<string, PositionCalculations> = {};
  for (const position of positions) {
    const { instrument, uuid } = position;
    const record = marketData[instrument];
    // Skips the position instead of reporting zeros that would look like real figures.
    if (!record) continue;
    // A missing index price makes the figures based on it NaN but keeps the position. Only the
    // margins use it, and through them the return of inverse futures.
    const indexPrice = indices[ZolvantTypes.getBaseCurrency(instrument)] ?? Number.NaN;
    // The key is `uuid`, not the instrument, so several positions in one instrument stay separate.
    positionsCalculations[uuid] = calculatePosition(position, record, indexPrice, moves, isGammaInUsd, evaluationTime);
  }
  return { positionsCalculations, worstColumn: { moveIndex: 0, volChangeIndex: 0 }, range: { min: 0, max: 0 } };
}
