import { getSortedLegs } from '../../../model/combos/comboNames';
import type { ComboDetailsRecord } from '../../../store/inventory/InventoryState';

export type SpreadLegs = ReturnType<typeof getSortedLegs>;

/** The long and the short leg of each spread, by the spread's name. */
export const extractLegs = (spreads: readonly ComboDetailsRecord[]): Record<string, SpreadLegs> =>
  Object.fromEntries(spreads.map(({ instrumentName, legs }) => [instrumentName, getSortedLegs(legs)]));
