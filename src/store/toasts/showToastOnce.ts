import type { AppStore } from '../store';
import type { ToastData } from './ToastData';
import { pushToast, toastsSelector } from './toastsSlice';

/** Shows a text with the next frame, unless it is still on screen or waits for its place there. */
export function showToastOnce(store: AppStore, data: ToastData): void {
  const id = `once ${data.bottomText}`;
  requestAnimationFrame(() => {
    if (!toastsSelector(store.getState()).some((toast) => toast.id === id)) store.dispatch(pushToast({ data, id }));
  });
}
