import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { draftsReducer } from './drafts/draftsSlice';
import { inventoryReducer } from './inventory/inventorySlice';
import type { ThunkExtra } from './thunks/createClientThunk';
import { toastsReducer } from './toasts/toastsSlice';
import { userReducer } from './user/userSlice';

export const rootReducer = combineReducers({
  user: userReducer,
  inventory: inventoryReducer,
  toasts: toastsReducer,
  drafts: draftsReducer,
});

/** Creates the store for a client, which thunks get as their extra argument. */
export const setupStore = (extra: ThunkExtra) =>
  configureStore({
    reducer: rootReducer,
    // Off, because checking the whole state after each of the frequent updates would freeze a development build
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({ thunk: { extraArgument: extra }, immutableCheck: false, serializableCheck: false }),
    devTools: false,
  });

export type RootState = ReturnType<typeof rootReducer>;
export type AppStore = ReturnType<typeof setupStore>;
export type AppDispatch = AppStore['dispatch'];
