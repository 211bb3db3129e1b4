import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ToastData } from './ToastData';

export type HeldToast = { data: ToastData; id: string };

/** The newest comes first. */
export type ToastsState = { toasts: HeldToast[] };

const MOST_TOASTS = 12;

const initialState: ToastsState = { toasts: [] };

const toastsSlice = createSlice({
  name: 'toasts',
  initialState,
  reducers: {
    /** A toast beyond the twelfth is dropped. */
    pushToast(state, { payload }: PayloadAction<HeldToast>) {
      if (state.toasts.length < MOST_TOASTS) state.toasts.unshift(payload);
    },
    removeToast(state, { payload: id }: PayloadAction<string>) {
      if (state.toasts.some((toast) => toast.id === id)) state.toasts = state.toasts.filter((toast) => toast.id !== id);
    },
    removeAllToasts(state) {
      state.toasts = [];
    },
  },
});

export const toastsReducer = toastsSlice.reducer;
export const { pushToast, removeToast, removeAllToasts } = toastsSlice.actions;

export const toastsSelector = (state: { toasts: ToastsState }): HeldToast[] => state.toasts.toasts;
