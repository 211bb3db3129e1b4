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

/** In the coin, by the `uuid` of a position. */
export type Contingencies = Record<string, number>;

/** The amounts at one strike. */
export type ContingencyTableRow = { strike: number; CALL: number; PUT: number; netPosition: number };

/** By strike. */
export type ContingencyTable = Record<string, ContingencyTableRow>;

const SHORT_OPTION_RATE = 0.01;

/** How far around the underlying price a strike counts as near, as a fraction of it. */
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

/** Negative for a short future, so that it makes up for a long one. */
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

/** The uncovered amount at a strike is shared by the short positions there. */
export function calculateContingencyForOption(
  { netPosition }: ContingencyTableRow,
  { amount }: AnalyticsPosition,
  positionsAtStrike: readonly AnalyticsPosition[],
): number {
  if (netPosition >= 0) return 0;
  const shortAmount = positionsAtStrike.reduce((sum, position) => sum + Math.min(0, position.amount), 0);
  return (amount / shortAmount) * netPosition * SHORT_OPTION_RATE;
}

/** Lets what is held at a strike cover the short amounts of the rows after it. */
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

/** Options cover each other only where they share their currency and expiry. */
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

/** What portfolio margin adds for inverse futures and for options that are short. */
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

/** Counts a strike near the underlying price only as far as it lies from it. */
export function calculateAdjustedStrikePositions(amount: number, strike: number, underlyingPrice: number): number {
  const distance = Math.abs(underlyingPrice - strike);
  const isNear = strike > (1 - NEAR) * underlyingPrice && strike < (1 + NEAR) * underlyingPrice;
  return isNear ? (amount * distance) / (NEAR * underlyingPrice) : amount;
}

/** The options of one expiry, each with a copy that holds its adjusted amount. */
export function getAdjustStrikesPositions(positions: readonly AnalyticsPosition[], marketData: MarketDataByName) {
  const underlyingPrice = marketData[positions[0]?.instrument ?? '']?.underlyingPrice ?? -1;
  return positions.map((position) => {
    const strike = getOptionInstrumentStrike(position.instrument);
    const amount = calculateAdjustedStrikePositions(position.amount, strike, underlyingPrice);
    return { ...position, tradeInformation: { ...position, amount } };
  });
}
