import { OptionType, PositionType } from '../enums';
import {
  getInstrumentExpiry,
  getInstrumentType,
  getOptionInstrumentStrike,
  getOptionType,
  getPositionCurrency,
} from '../instruments/instrumentNames';
import type { AnalyticsPosition, MarketDataByName } from '../records';
import { getMarginParams } from './marginParams';

/** In the coin, by position `uuid`. */
export type Contingencies = Record<string, number>;

/** Total amounts of the options at one strike. */
export type ContingencyTableRow = { strike: number; CALL: number; PUT: number; netPosition: number };

/** By strike. */
export type ContingencyTable = Record<string, ContingencyTableRow>;

const SHORT_OPTION_RATE = 0.01;

/** Strikes within this fraction of the underlying price count as near. */
const NEAR = 0.1;

function groupBy(positions: readonly AnalyticsPosition[], keyOf: (position: AnalyticsPosition) => string) {
  const groups = new Map<string, AnalyticsPosition[]>();
  for (const position of positions) {
    const key = keyOf(position);
    groups.set(key, [...(groups.get(key) ?? []), position]);
  }
  return groups;
}

export const groupOptionsByExpiry = (positions: readonly AnalyticsPosition[]) =>
  groupBy(positions, ({ instrument }) => getInstrumentExpiry(instrument));

/** Negative for a short future, so that it offsets a long one. */
export const calculateContingencyForFuture = ({ instrument, amount }: AnalyticsPosition, markPrice: number): number =>
  (amount / markPrice) * getMarginParams(instrument).futureContingency;

export function getContingencyTable(positions: readonly AnalyticsPosition[]): ContingencyTable {
  const table: ContingencyTable = {};
  for (const { instrument, amount } of positions) {
    const strike = getOptionInstrumentStrike(instrument);
    const row = table[strike] ?? { strike, [OptionType.CALL]: 0, [OptionType.PUT]: 0, netPosition: 0 };
    const type = getOptionType(instrument);
    table[strike] = { ...row, [type]: row[type] + amount, netPosition: row.netPosition + amount };
  }
  return table;
}

/** Distributes the contingency for the uncovered amount at a strike among its short positions. */
export function calculateContingencyForOption(
  { netPosition }: ContingencyTableRow,
  { amount }: AnalyticsPosition,
  positionsAtStrike: readonly AnalyticsPosition[],
): number {
  if (netPosition >= 0) return 0;
  const shortAmount = positionsAtStrike.reduce((sum, position) => sum + Math.min(0, position.amount), 0);
  return (amount / shortAmount) * netPosition * SHORT_OPTION_RATE;
}

/** Offsets short amounts with the long amounts of preceding rows. */
function coverShorts(rows: readonly ContingencyTableRow[]): ContingencyTableRow[] {
  let cover = 0;
  return rows.map((row) => {
    if (row.netPosition > 0) {
      cover += row.netPosition;
      return row;
    }
    const netPosition = row.netPosition + cover;
    cover = Math.max(0, netPosition);
    return { ...row, netPosition };
  });
}

function calculateContingenciesOfExpiry(positions: readonly AnalyticsPosition[], underlyingPrice: number) {
  const rows = Object.values(getContingencyTable(positions)).sort((a, b) => a.strike - b.strike);
  const covered = [
    ...coverShorts(rows.filter(({ strike }) => strike > underlyingPrice)),
    ...coverShorts(rows.filter(({ strike }) => strike < underlyingPrice).reverse()),
  ];
  return positions.map((position): [string, number] => {
    const strike = getOptionInstrumentStrike(position.instrument);
    const isHere = (row: { strike: number }) => row.strike === strike;
    const row = covered.find(isHere) ?? rows.find(isHere);
    if (position.amount > 0 || !row) return [position.uuid, 0];
    const others = positions.filter(({ instrument }) => getOptionInstrumentStrike(instrument) === strike);
    return [position.uuid, Math.abs(calculateContingencyForOption(row, position, others))];
  });
}

/** Options only cover others with the same currency and expiry. */
export function calculateContingenciesForOptions(
  options: readonly AnalyticsPosition[],
  marketData: MarketDataByName,
): Contingencies {
  if (Object.keys(marketData).length === 0) return {};
  const groups = [...groupBy(options, getPositionCurrency).values()].flatMap((ofCurrency) => [
    ...groupOptionsByExpiry(ofCurrency).values(),
  ]);
  return Object.fromEntries(
    groups.flatMap((group) => {
      const underlyingPrice = marketData[group[0]?.instrument ?? '']?.underlyingPrice ?? Number.NaN;
      return calculateContingenciesOfExpiry(group, underlyingPrice);
    }),
  );
}

/** The contingencies that portfolio margin adds for inverse futures and short options. */
export function calculateContingencies(
  positions: readonly AnalyticsPosition[],
  marketData: MarketDataByName,
): Contingencies {
  const ofType = (type: PositionType) => positions.filter(({ instrument }) => getInstrumentType(instrument) === type);
  const futures = ofType(PositionType.Future).map((future) => {
    const markPrice = marketData[future.instrument]?.markPrice ?? Number.NaN;
    return [future.uuid, calculateContingencyForFuture(future, markPrice)];
  });
  return {
    ...Object.fromEntries(futures),
    ...calculateContingenciesForOptions(ofType(PositionType.Option), marketData),
  };
}

/** Reduces the amount of a strike near the underlying price in proportion to its distance. */
export function calculateAdjustedStrikePositions(amount: number, strike: number, underlyingPrice: number): number {
  const distance = Math.abs(underlyingPrice - strike);
  const isNear = strike > (1 - NEAR) * underlyingPrice && strike < (1 + NEAR) * underlyingPrice;
  return isNear ? (amount * distance) / (NEAR * underlyingPrice) : amount;
}

/** Adds a copy with the adjusted amount to each option of an expiry. */
export function getAdjustStrikesPositions(positions: readonly AnalyticsPosition[], marketData: MarketDataByName) {
  const underlyingPrice = marketData[positions[0]?.instrument ?? '']?.underlyingPrice ?? -1;
  return positions.map((position) => {
    const strike = getOptionInstrumentStrike(position.instrument);
    const amount = calculateAdjustedStrikePositions(position.amount, strike, underlyingPrice);
    return { ...position, tradeInformation: { ...position, amount } };
  });
}
