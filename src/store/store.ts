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

/** A new store for one client. Thunks reach the client through their extra argument. */
export const setupStore = (extra: ThunkExtra) =>
  configureStore({
    reducer: rootReducer,
    // Prices and orders tick: walking the whole state after every action would freeze a development build.
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({ thunk: { extraArgument: extra }, immutableCheck: false, serializableCheck: false }),
    devTools: false,
  });

export type RootState = ReturnType<typeof rootReducer>;
export type AppStore = ReturnType<typeof setupStore>;
export type AppDispatch = AppStore['dispatch'];
