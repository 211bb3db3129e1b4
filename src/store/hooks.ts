import { shallowEqual, useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from './store';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
/** A list or record that was made again counts as the same one while its entries are the same. */
export const useAppSelector = <Selected>(selector: (state: RootState) => Selected): Selected =>
  useSelector(selector, shallowEqual);

/** The store that selectors read. A covered screen has one that stands still, made from the `present` one. */
export type SelectorStore = AppStore & { present?: AppStore };

/** For what has to know the present state, on a covered screen too. */
export function useAppStore(): AppStore {
  const store: SelectorStore = useStore.withTypes<AppStore>()();
  return store.present ?? store;
}
