import { shallowEqual, useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from './store';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
/** Compares lists and records by their entries, so a new object with the same entries doesn't render again. */
export const useAppSelector = <Selected>(selector: (state: RootState) => Selected): Selected =>
  useSelector(selector, shallowEqual);

/** The store that selectors read. On a covered screen it is a paused view of the `present` store. */
export type SelectorStore = AppStore & { present?: AppStore };

/** The store with the current state, even on a covered screen. */
export function useAppStore(): AppStore {
  const store: SelectorStore = useStore.withTypes<AppStore>()();
  return store.present ?? store;
}
