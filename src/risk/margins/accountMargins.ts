/*
 * Adds up the figures of an account's positions to its margins, profits and deltas. The margin
 * type decides between two calculations, which both sum over all rows and again over those after
 * the next expiry. Portfolio margin looks up each position's result in one scenario shared by the
 * account, while standard margin uses the margins stored in the rows, so these must be filled in
 * beforehand.
 */
import { MarginType, PositionType } from '../enums';
import { PERPETUAL_EXPIRY } from '../instruments/instrumentNames';
import type {
  MarginValues,
  PositionCalculations,
  PositionsCalculationsResult,
} from '../positions/getPositionsCalculations';
import { getPositionUsableValues } from '../positions/getPositionUsableValues';
import type { AnalyticsPosition, MarketDataByName } from '../records';
import { getMarginParams } from './marginParams';

/** A position with its figures for the totals of the account. */
export type PositionRow = AnalyticsPosition & {
  pnl: number;
  pnlUsd: number;
  greeks?: { delta?: number; netDelta?: number };
  identifier: { uuid: string };
  /**
   * Read for standard margin only; portfolio margin finds its figures by `uuid` in the
   * calculations.
   */
  margins: MarginValues;
};

/** In the coin unless the name has "Usd". Projected figures leave out the positions with the next expiry. */
export type AccountMargins = {
  mm: number;
  mmUsd: number;
  mmProjected: number;
  mmProjectedUsd: number;
  im: number;
  imUsd: number;
  imProjected: number;
  imProjectedUsd: number;
  /** Balance minus initial margin. */
  availableBalance: number;
  /**
   * For portfolio margin the balance as passed in, for standard margin that balance less the value
   * of the options.
   */
  marginBalance: number;
  /** Margins as fractions of the balance, or the margins themselves if the balance is 0. */
  mmPercent: number;
  imPercent: number;
  pnl: number;
  pnlUsd: number;
  deltaTotal: number;
  deltaTotalProjected: number;
  netDeltaTotal: number;
  netDeltaTotalProjected: number;
};

/**
 * Limited to the fields that are read here. A position may be missing, which makes the portfolio
 * margin NaN instead of too low.
 */
type Calculations = Pick<PositionsCalculationsResult, 'worstColumn'> & {
  positionsCalculations: Readonly<
    Record<string, Pick<PositionCalculations, 'pmMarginsForMoves' | 'contingency'> | undefined>
  >;
};

type Sum = (figureOf: (row: PositionRow) => number) => number;

/**
 * Takes the rows first and the figure later, so that one figure can be summed over different sets
 * of rows. Without rows the sum is 0.
 */
const sumOver =
  (rows: readonly PositionRow[]): Sum =>
  (figureOf) =>
    rows.reduce((total, row) => total + figureOf(row), 0);

/** The next expiry, or 0 if there are only perpetuals. */
export function getMinimumExpiryTimestamp(rows: readonly PositionRow[]): number {
  // If the placeholder of perpetuals counted, an account with nothing else would have it as the
  // next expiry, and its projected sums would be empty.
  const expiries = rows.map(({ expiryTimestamp }) => expiryTimestamp).filter((time) => time !== PERPETUAL_EXPIRY);
  // As 0 is below the placeholder of perpetuals, the projected sums then include all of them.
  return expiries.length ? Math.min(...expiries) : 0;
}

/** Functions that add up a figure of all rows, and of those that expire after the next expiry. */
function getSums(rows: readonly PositionRow[]): { all: Sum; projected: Sum } {
  const nextExpiry = getMinimumExpiryTimestamp(rows);
  // With two positions that expire on 7 June, one on 28 June and a perpetual, the projected sum
  // covers the last two.
  return { all: sumOver(rows), projected: sumOver(rows.filter(({ expiryTimestamp }) => expiryTimestamp > nextExpiry)) };
}

function getSharedTotals({ all, projected }: { all: Sum; projected: Sum }) {
  // Missing greeks count as 0, unlike missing prices or scenarios, which give NaN.
  const deltaOf = ({ greeks }: PositionRow) => greeks?.delta ?? 0;
  const netDeltaOf = ({ greeks }: PositionRow) => greeks?.netDelta ?? 0;
  return {
    pnl: all(({ pnl }) => pnl),
    pnlUsd: all(({ pnlUsd }) => pnlUsd),
    deltaTotal: all(deltaOf),
    deltaTotalProjected: projected(deltaOf),
    netDeltaTotal: all(netDeltaOf),
    netDeltaTotalProjected: projected(netDeltaOf),
  };
}

/** Portfolio margin: the total loss of all positions in the worst scenario, plus contingencies. */
export function calculateAccountMarginsPM(
  rows: readonly PositionRow[],
  marginBalance: number,
  _unused: unknown,
  { positionsCalculations, worstColumn }: Calculations,
): AccountMargins {
  const sums = getSums(rows);
  const { moveIndex, volChangeIndex } = worstColumn;
  // Results are added with their signs before the absolute value is taken, so that gains offset
  // losses: -500 and 200 give 300, where separate absolute values would give 700. Contingencies
  // are added afterwards, so a gain in the scenario can't cancel them.
  const marginOf = (sum: Sum) => {
    const worst = sum(
      ({ identifier }) =>
        positionsCalculations[identifier.uuid]?.pmMarginsForMoves[moveIndex]?.[volChangeIndex] ?? Number.NaN,
    );
    return Math.abs(worst) + sum(({ identifier }) => positionsCalculations[identifier.uuid]?.contingency ?? Number.NaN);
  };
  const mm = marginOf(sums.all);
  const mmProjected = marginOf(sums.projected);
  // The first row's factor applies to the whole account, which is exact only if all rows share it.
  // Without rows the margins are 0 and the factor has no effect.
  const factor = rows[0] ? getMarginParams(rows[0].instrument).initialMarginFactor : 1;
  const im = mm * factor;
  return {
    ...getSharedTotals(sums),
    mm,
    mmProjected,
    im,
    imProjected: mmProjected * factor,
    mmUsd: 0,
    mmProjectedUsd: 0,
    imUsd: 0,
    imProjectedUsd: 0,
    availableBalance: marginBalance - im,
    marginBalance,
    mmPercent: marginBalance === 0 ? mm : mm / marginBalance,
    imPercent: marginBalance === 0 ? im : im / marginBalance,
  };
}

/** Standard margin: the sum of the positions' own margins. The value of options doesn't count towards the balance. */
export function calculateAccountMarginsSM(
  rows: readonly PositionRow[],
  marginBalance: number,
  marketData: MarketDataByName,
): AccountMargins {
  const sums = getSums(rows);
  const { all, projected } = sums;
  // An option without market data makes this NaN, and with it the balance and the available
  // balance. Other positions need no market data here.
  const ofOptions = all((row) => {
    if (row.positionType !== PositionType.Option) return 0;
    return (marketData[row.instrument]?.markPrice ?? Number.NaN) * getPositionUsableValues(row).amount;
  });
  const balance = marginBalance - ofOptions;
  const mm = all(({ margins }) => margins.mm);
  const im = all(({ margins }) => margins.im);
  const shareOf = (margin: number) => {
    // A margin of 0 has to return early, since dividing it by a balance of 0 would give NaN.
    if (marginBalance === 0 || margin === 0) return margin;
    const share = Math.abs(margin) / balance;
    // The share is negative if the balance is, for instance when the options are worth more than
    // the account's balance. A margin of 2 on a balance of -4 then gives infinity, as -0.5 would
    // look like a low share.
    return share < 0 ? Number.POSITIVE_INFINITY : share;
  };
  // The available balance stops at 0 here, while portfolio margin lets it become negative.
  return {
    ...getSharedTotals(sums),
    mm: Math.abs(mm),
    mmProjected: Math.abs(projected(({ margins }) => margins.mm)),
    im: Math.abs(im),
    imProjected: Math.abs(projected(({ margins }) => margins.im)),
    mmUsd: all(({ margins }) => margins.mmUsd),
    mmProjectedUsd: projected(({ margins }) => margins.mmUsd),
    imUsd: all(({ margins }) => margins.imUsd),
    imProjectedUsd: projected(({ margins }) => margins.imUsd),
    availableBalance: Math.max(0, balance - Math.abs(im)),
    marginBalance: balance,
    mmPercent: shareOf(mm),
    imPercent: shareOf(im),
  };
}

/**
 * Portfolio margin ignores `marketData`, and standard margin ignores `calculations`.
 */
export const calculateMarginsForAccount = (
  rows: readonly PositionRow[],
  marginBalance: number,
  type: MarginType,
  marketData: MarketDataByName,
  calculations: Calculations,
): AccountMargins =>
  type === MarginType.PM
    ? calculateAccountMarginsPM(rows, marginBalance, null, calculations)
    : calculateAccountMarginsSM(rows, marginBalance, marketData);
