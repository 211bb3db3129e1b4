import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { userRequests } from '../thunks/userRequests';
import { userActions } from '../user/userSlice';
import { isAboutTrading } from './isAboutTrading';
import type { ToastData } from './ToastData';

export type HeldToast = { data: ToastData; id: string };

export type ToastsState = {
  /** Newest first, except that waiting errors come last, as the last toasts in the list show next. */
  toasts: HeldToast[];
  /** The account that was logged in last. */
  userId?: number;
};

const MAX_TOASTS = 12;
/** Number of toasts on screen: the last ones in the list. The others wait. */
export const MAX_SHOWN_TOASTS = 4;

const initialState: ToastsState = { toasts: [] };

const isError = ({ data }: HeldToast) => data.variant === 'error';

const toastsSlice = createSlice({
  name: 'toasts',
  initialState,
  reducers: {
    /**
     * Adds a toast, or replaces the one with the same id. If there are more than `MAX_TOASTS`, the newest one is dropped,
     * unless it is an error.
     */
    pushToast({ toasts }, { payload }: PayloadAction<HeldToast>) {
      const present = toasts.find(({ id }) => id === payload.id);
      if (present) {
        present.data = payload.data;
        return;
      }
      const waiting = toasts.slice(0, -MAX_SHOWN_TOASTS);
      toasts.splice(isError(payload) ? waiting.filter((toast) => !isError(toast)).length : 0, 0, payload);
      if (toasts.length > MAX_TOASTS && toasts[0] && !isError(toasts[0])) toasts.shift();
    },
    removeToast(state, { payload: id }: PayloadAction<string>) {
      if (state.toasts.some((toast) => toast.id === id)) state.toasts = state.toasts.filter((toast) => toast.id !== id);
    },
    /** Keeps persistent toasts, for example about an order without an answer. */
    removeAllToasts(state) {
      state.toasts = state.toasts.filter(({ data }) => data.persistent);
    },
  },
  extraReducers: (builder) => {
    builder
      // The next user must not see what this one has traded
      .addCase(userActions.clearUserData, (state) => {
        state.toasts = state.toasts.filter(({ data }) => !isAboutTrading(data));
      })
      // After a lost session, the same user still has to know about an order without an answer
      .addCase(userRequests.fetchAccountSummary.fulfilled, (state, { payload: { id } }) => {
        if (state.userId && state.userId !== id) state.toasts = state.toasts.filter(({ data }) => !data.persistent);
        state.userId = id;
      });
  },
});

export const toastsReducer = toastsSlice.reducer;
export const { pushToast, removeToast, removeAllToasts } = toastsSlice.actions;

export const toastsSelector = (state: { toasts: ToastsState }): HeldToast[] => state.toasts.toasts;
