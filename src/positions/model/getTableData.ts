import { getExpirationFromString } from '../../model/instruments/expiryCodes';
import { parseStrike } from '../../model/instruments/strikes';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { ComposedPosition } from '../ComposedPosition';
import { composePositions, type PositionInputs } from './composePositions';

export type Grouping = {
  /** Whether the tree has groups above the positions. */
  groupRows: boolean;
  /** Groups by expiry first, then by kind. */
  alternativeGroupingOrder: boolean;
};

const compareTexts = (a: string, b: string) => Number(a > b) - Number(a < b);

/** The order of positions: by coin, futures before options, then by expiry and strike. */
export function sortTreeData(a: string, b: string, alternativeGroupingOrder: boolean): number {
  const partsOfA = ZolvantTypes.splitInstrument(a);
  const partsOfB = ZolvantTypes.splitInstrument(b);
  if (!partsOfA || !partsOfB) return 0;
  const byKind = Number(partsOfA.isOption) - Number(partsOfB.isOption);
  const byExpiry = getExpirationFromString(partsOfA.expiration) - getExpirationFromString(partsOfB.expiration);
  return (
    compareTexts(a.split('-')[0] ?? '', b.split('-')[0] ?? '') ||
    (alternativeGroupingOrder ? byExpiry || byKind : byKind || byExpiry) ||
    parseStrike(partsOfA.strike ?? '') - parseStrike(partsOfB.strike ?? '') ||
    compareTexts(partsOfA.option_type ?? '', partsOfB.option_type ?? '')
  );
}

function getDataPath({ instrument_name: name, kind }: ComposedPosition, grouping: Grouping): string[] {
  const parts = ZolvantTypes.splitInstrument(name);
  if (!grouping.groupRows || !parts) return [name];
  const coins = parts.isLinear ? [parts.currency, parts.base_currency] : [parts.currency];
  const kindLabel = `${kind.charAt(0).toUpperCase()}${kind.slice(1)}s`;
  if (!grouping.alternativeGroupingOrder) {
    return [...coins, kindLabel, ...(parts.isOption ? [parts.expiration] : []), name];
  }
  return [...coins, parts.expiration, ...(parts.isPerpetual ? [] : [kindLabel]), name];
}

/** Sorts the given array itself, and sets the `dataPath` of each position. */
export function getTreeData({ positions, ...grouping }: Grouping & { positions: ComposedPosition[] }) {
  positions.sort((a, b) => sortTreeData(a.instrument_name, b.instrument_name, grouping.alternativeGroupingOrder));
  for (const position of positions) position.dataPath = getDataPath(position, grouping);
  return positions;
}

/** The positions at their latest prices, in display order. */
export const getTableData = (inputs: PositionInputs & Grouping): ComposedPosition[] =>
  getTreeData({ ...inputs, positions: composePositions(inputs) });
