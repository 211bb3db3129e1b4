import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { CurrencyRecord, InstrumentRecord } from '../../api-client/types/instruments.ts';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap.ts';
import { parseStrike } from '../../model/instruments/strikes.ts';
import { type InstrumentNameParts, ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { assetsHelper } from './assetsHelper';
import { currenciesHelper } from './currenciesHelper';
import type { ComboDetailsRecord, InventoryState } from './InventoryState';
import { indicesHelper } from './indicesHelper';
import { keepUnchanged } from './keepUnchanged';

export type Inventory = {
  instruments: InstrumentRecord[];
  /** Those that the app shows. */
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
};

/** The registry changes within the reducers, so that a screen never sees it hold another list than the store. */
function takeInstruments(state: InventoryState, records: InstrumentRecord[]): void {
  const known = original(state)?.instruments ?? {};
  const assets = assetsHelper(records.map((record) => keepUnchanged(known[record.instrument_name], record)));
  // The store would go through all fields of thousands of records to freeze them
  for (const map of [assets.instruments, assets.futures, assets.options, assets.spots]) Object.freeze(map);
  Object.assign(state, assets);
  // Its own map, since names are removed from it; the records never change.
  InstrumentsMap.setInstruments({ ...assets.instruments });
}

function removeOption(state: InventoryState, parts: InstrumentNameParts): void {
  const { instrument_name: name, expiration, expirationHour, strike = '' } = parts;
  const [key = ''] = name.split('-', 1);
  const expiry = expirationHour ? `${expiration}_${expirationHour}` : expiration;
  for (const type of ['P', 'C']) {
    const option = `${key}-${expiry}-${strike}-${type}`;
    delete state.instruments[option];
    delete state.options[option];
  }

  const expirations = state.optionExpirations[key];
  const strikes = expirations?.[expiration];
  if (!expirations || !strikes) return;
  const left = strikes.filter((other) => other !== parseStrike(strike));
  if (left.length > 0) expirations[expiration] = left;
  else delete expirations[expiration];
  if (Object.keys(expirations).length === 0) delete state.optionExpirations[key];
}

const inventorySlice = createSlice({
  name: 'inventory',
  initialState,
  reducers: {
    setInventory(state, { payload }: PayloadAction<Inventory>) {
      takeInstruments(state, payload.instruments);
      Object.assign(state, currenciesHelper(payload.currencies, state.options));
      const all = currenciesHelper(payload.allCurrencies);
      state.allCurrencies = all.currencies;
      state.allCurrencySymbols = all.currencySymbols;
      state.indexPriceNames = indicesHelper(payload.indexPriceNames);
      state.comboIndexNames = payload.comboIndexNames;
    },
    updateInstrumentsList(state, { payload }: PayloadAction<InstrumentRecord[]>) {
      takeInstruments(state, payload);
    },
    /** For instruments that have closed. The call and the put of a strike leave together. */
    removeInstruments(state, { payload: names }: PayloadAction<string[]>) {
      for (const name of names) {
        InstrumentsMap.removeInstrument(name);
        const parts = ZolvantTypes.splitInstrument(name);
        if (parts?.isOption) removeOption(state, parts);
        else {
          delete state.instruments[name];
          delete state.futures[name];
          delete state.combosDetails[name];
        }
      }
    },
    setConnectionState(state, { payload }: PayloadAction<boolean>) {
      state.isConnected = payload;
      state.arePricesLost = false;
    },
    losePrices(state) {
      // Each further attempt to connect that fails is reported too
      state.arePricesLost ||= state.isConnected;
      state.isConnected = false;
    },
    setArrayComboDetails(state, { payload }: PayloadAction<ComboDetailsRecord[]>) {
      state.combosDetails = Object.fromEntries(payload.map((combo) => [combo.instrumentName, combo]));
    },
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
