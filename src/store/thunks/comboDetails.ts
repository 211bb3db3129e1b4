import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import type { ComboRecord } from '../../api-client/types/instruments';
import { getComboTypeByInstrument, isComboInstrument } from '../../model/combos/comboNames';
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

/** Converts a combo for the store. Throws if its strategy is unknown. */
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
 * Loads all combos into the store, except those that have `closed` meanwhile. If that fails, the old ones stay.
 * Resolves whether the list has loaded.
 */
export const initAllCombos =
  (closed: ReadonlySet<string> = new Set()): ComboThunk<boolean> =>
  async (dispatch, _, { zolvantClient }) => {
    const combos = await zolvantClient.getComboDetailsList('any').catch(() => null);
    const listed = combos?.filter((combo) => !closed.has(combo.id) && isKnown(combo));
    if (listed) dispatch(inventoryActions.setArrayComboDetails(listed.map(transformComboDetails)));
    return combos !== null;
  };

/** Loads a new combo into the store. */
export const addComboDetails =
  (comboId: string): ComboThunk<void> =>
  async (dispatch, _, { zolvantClient }) => {
    const combo = await zolvantClient.getComboDetails(comboId).catch(() => null);
    if (combo && isKnown(combo)) dispatch(inventoryActions.setComboDetails(transformComboDetails(combo)));
  };
