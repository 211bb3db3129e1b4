import type { AppStore } from '../store';
import type { ToastData } from './ToastData';
import { pushToast, removeToast } from './toastsSlice';

const idOf = (text: string | undefined) => `once ${text}`;

/** Shows a toast with the next frame. If one with the same text is on screen, that one stays as long as a new one would. */
export function showToastOnce(store: AppStore, data: ToastData): void {
  const id = idOf(data.bottomText);
  requestAnimationFrame(() => store.dispatch(pushToast({ data, id })));
}

/** Removes the toast that `showToastOnce` has shown with this text, once that is no longer true. */
export const hideToast = (store: AppStore, text: string): void => {
  store.dispatch(removeToast(idOf(text)));
};
