import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { InventoryState } from './InventoryState';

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
  combosDetails: {},
};

const inventorySlice = createSlice({
  name: 'inventory',
  initialState,
  reducers: {
    setConnectionState(state, { payload }: PayloadAction<boolean>) {
      state.isConnected = payload;
    },
  },
});

export const inventoryReducer = inventorySlice.reducer;
export const inventoryActions = inventorySlice.actions;
