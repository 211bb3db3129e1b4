/*
 * Keeps the inventory in the store: instruments by kind, currencies, strikes, combos and the state
 * of the connection. A loaded list goes through replaceInstruments, which reuses unchanged
 * records, derives the tables and fills InstrumentsMap. Closed instruments are cut out of the
 * existing tables instead of deriving them again. The reducers for the connection and for combos
 * touch only their own fields.
 */
import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { CurrencyRecord, InstrumentRecord } from '../../api-client/types/instruments';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { parseStrike } from '../../model/instruments/strikes';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { assetsHelper } from './assetsHelper';
import { currenciesHelper } from './currenciesHelper';
import type { ComboDetailsRecord, Instruments, InventoryState, OptionExpirations } from './InventoryState';
import { indicesHelper } from './indicesHelper';
import { keepUnchanged } from './keepUnchanged';

export type Inventory = {
  instruments: InstrumentRecord[];
  /** The currencies that the app shows. */
  currencies: CurrencyRecord[];
  allCurrencies: CurrencyRecord[];
  indexPriceNames: string[];
  comboIndexNames: InventoryState['comboIndexNames'];
};

const initialState: InventoryState = {
  instruments: {},
  futures: {},
  options: {},
  spots: {},
  allCurrencies: {},
  allCurrencySymbols: [],
  currencies: {},
  currencySymbols: [],
  currencyPairs: [],
  settlementCurrencySymbols: [],
  tradeCurrencySymbols: [],
  optionExpirations: {},
  indexPriceNames: {},
  comboIndexNames: { futures: [], options: [] },
  isConnected: false,
  arePricesLost: false,
  combosDetails: {},
  areCombosLoaded: false,
};

/**
 * Replaces the instruments in the store and in `InstrumentsMap`. The map is updated in the reducers, so that screens
 * never see different lists in the two.
 */
function replaceInstruments(state: InventoryState, records: InstrumentRecord[]): void {
  // Reads the plain state instead of the draft, so the records that are kept are the very objects
  // of the old state and components comparing references don't render again.
  const known = original(state)?.instruments ?? {};
  const assets = assetsHelper(records.map((record) => keepUnchanged(known[record.instrument_name], record)));
  // Frozen here, as the store would otherwise visit all fields of thousands of records to freeze them
  for (const map of [assets.instruments, assets.futures, assets.options, assets.spots]) Object.freeze(map);
  Object.assign(state, assets);
  // A copy, since names are removed from it. The records never change
  InstrumentsMap.setInstruments({ ...assets.instruments });
}

// An expiry closes hundreds of instruments among thousands. These work on plain objects, as draft access is slow

function without(instruments: Instruments, names: ReadonlySet<string>): Instruments {
  const closed = [...names].filter((name) => name in instruments);
  // Returns the same object if nothing is removed, so closing an option leaves the reference of
  // the futures unchanged.
  if (closed.length === 0) return instruments;
  const left = { ...instruments };
  for (const name of closed) delete left[name];
  return Object.freeze(left);
}

/**
 * Takes a family such as BTC-27JUN25. Closing 50000 in [50000, 60000] leaves [60000]. If no strike
 * is left, the expiry is deleted, and the currency or pair goes with its last expiry. An unknown
 * family changes nothing.
 */
function removeStrikes(all: OptionExpirations, family: string, closed: ReadonlySet<number>): void {
  const [key = '', expiration = ''] = family.split('-');
  const expirations = all[key];
  const strikes = expirations?.[expiration];
  if (!expirations || !strikes) return;
  const left = strikes.filter((strike) => !closed.has(strike));
  if (left.length > 0) expirations[expiration] = left;
  else delete expirations[expiration];
  if (Object.keys(expirations).length === 0) delete all[key];
}

const inventorySlice = createSlice({
  name: 'inventory',
  initialState,
  reducers: {
    setInventory(state, { payload }: PayloadAction<Inventory>) {
      // Has to come first, as the next line derives the currency pairs from the new state.options.
      replaceInstruments(state, payload.instruments);
      Object.assign(state, currenciesHelper(payload.currencies, state.options));
      // Called without options, so its currencyPairs is empty. Only the other two fields are
      // copied, or the pairs set above would be lost.
      const all = currenciesHelper(payload.allCurrencies);
      state.allCurrencies = all.currencies;
      state.allCurrencySymbols = all.currencySymbols;
      state.indexPriceNames = indicesHelper(payload.indexPriceNames);
      state.comboIndexNames = payload.comboIndexNames;
    },
    // Currencies, pairs and price indexes stay as the last setInventory left them.
    updateInstrumentsList(state, { payload }: PayloadAction<InstrumentRecord[]>) {
      replaceInstruments(state, payload);
    },
    /** Removes closed instruments. The call and the put of a strike are removed together. */
    removeInstruments(state, { payload: names }: PayloadAction<string[]>) {
      const gone = new Set<string>();
      // Closed strikes by family, so each list is filtered once however many of its options close.
      const strikes = new Map<string, Set<number>>();
      for (const name of names) {
        InstrumentsMap.removeInstrument(name);
        gone.add(name);
        const parts = ZolvantTypes.splitInstrument(name);
        if (parts?.isOption) {
          // For BTC-27JUN25-50000-C this is the name without its last letter, to which both C and
          // P are then added.
          const start = name.slice(0, -1);
          gone.add(`${start}C`).add(`${start}P`);
          const family = `${name.split('-', 1)}-${parts.expiration}`;
          // Strikes are matched as numbers, so parseStrike has to give the same number as the
          // strike field of the record.
          strikes.set(family, (strikes.get(family) ?? new Set<number>()).add(parseStrike(parts.strike ?? '')));
        } else if (state.combosDetails[name]) delete state.combosDetails[name];
      }
      for (const [family, closed] of strikes) removeStrikes(state.optionExpirations, family, closed);
      // The original still has these three tables as they are now, since nothing above has changed
      // them in the draft.
      const { instruments, futures, options } = original(state) ?? initialState;
      state.instruments = without(instruments, gone);
      state.futures = without(futures, gone);
      state.options = without(options, gone);
    },
    // Any report of the connection, up or down, ends the state in which only prices are lost.
    setConnectionState(state, { payload }: PayloadAction<boolean>) {
      state.isConnected = payload;
      state.arePricesLost = false;
    },
    // The flag is derived before isConnected is cleared. From a connected state it becomes true,
    // and a repeated call keeps it true. If the app was already offline, it stays false.
    setPricesLost(state) {
      // Also dispatched after each failed attempt to reconnect
      state.arePricesLost ||= state.isConnected;
      state.isConnected = false;
    },
    // Replaces all combos. An empty list counts as loaded too, which tells no combos from not
    // loaded yet.
    setArrayComboDetails(state, { payload }: PayloadAction<ComboDetailsRecord[]>) {
      state.combosDetails = Object.fromEntries(payload.map((combo) => [combo.instrumentName, combo]));
      state.areCombosLoaded = true;
    },
    // Adds or replaces one combo and leaves areCombosLoaded alone, as one combo doesn't make the
    // list complete.
    setComboDetails(state, { payload }: PayloadAction<ComboDetailsRecord>) {
      state.combosDetails[payload.instrumentName] = payload;
    },
    removeComboDetails(state, { payload: name }: PayloadAction<string>) {
      delete state.combosDetails[name];
    },
  },
});

export const inventoryReducer = inventorySlice.reducer;
export const inventoryActions = inventorySlice.actions;
