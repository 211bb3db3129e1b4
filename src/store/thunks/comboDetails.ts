import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import type { ComboRecord } from '../../api-client/types/instruments.ts';
import { getComboTypeByInstrument, isComboInstrument } from '../../model/combos/comboNames.ts';
import { type ComboDetailsRecord, ComboState } from '../inventory/InventoryState';
import { inventoryActions } from '../inventory/inventorySlice';
import type { ThunkExtra } from './createClientThunk';

type ComboThunk<Result> = ThunkAction<Promise<Result>, unknown, ThunkExtra, UnknownAction>;

const STATES = new Map<string, ComboState>([
  ['active', ComboState.active],
  ['rfq', ComboState.active],
  ['inactive', ComboState.inactive],
  ['expired', ComboState.expired],
]);

/** Fails for a combo of no known strategy. */
export const transformComboDetails = (record: ComboRecord): ComboDetailsRecord => ({
  instrumentName: record.id,
  comboState: STATES.get(record.state),
  legs: record.legs,
  timestamps: { creation: record.creation_timestamp, lastChange: record.state_timestamp },
  type: getComboTypeByInstrument(record.id),
});

function isKnown({ id }: ComboRecord): boolean {
  if (!isComboInstrument(id)) console.warn(`Combo of an unknown strategy left out: ${id}`);
  return isComboInstrument(id);
}

/**
 * Replaces the stored combos by those that the exchange lists, less those that have `closed` meanwhile. After a failed
 * call they stay as they were. Resolves whether there was a list.
 */
export const initAllCombos =
  (closed: ReadonlySet<string> = new Set()): ComboThunk<boolean> =>
  async (dispatch, _, { zolvantClient }) => {
    const combos = await zolvantClient.getComboDetailsList('any').catch(() => null);
    const listed = combos?.filter((combo) => !closed.has(combo.id) && isKnown(combo));
    if (listed) dispatch(inventoryActions.setArrayComboDetails(listed.map(transformComboDetails)));
    return combos !== null;
  };

/** Stores one combo, which the exchange has just announced. */
export const addComboDetails =
  (comboId: string): ComboThunk<void> =>
  async (dispatch, _, { zolvantClient }) => {
    const combo = await zolvantClient.getComboDetails(comboId).catch(() => null);
    if (combo && isKnown(combo)) dispatch(inventoryActions.setComboDetails(transformComboDetails(combo)));
  };
