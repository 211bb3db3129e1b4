import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { initialState } from './UserState';

const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    clearUserData: () => initialState,
    setCountryCode(state, { payload }: PayloadAction<string>) {
      state.countryCode = payload;
    },
  },
});

export const userReducer = userSlice.reducer;
export const userActions = userSlice.actions;
