import { shallowEqual, useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from './store';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
/** A list or record that was made again counts as the same one while its entries are the same. */
export const useAppSelector = <Selected>(selector: (state: RootState) => Selected): Selected =>
  useSelector(selector, shallowEqual);
export const useAppStore = useStore.withTypes<AppStore>();
