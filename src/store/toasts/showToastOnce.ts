import type { AppStore } from '../store';
import type { ToastData } from './ToastData';
import { pushToast, toastsSelector } from './toastsSlice';

/** Shows a toast with the next frame, unless one with the same text is on screen or waiting. */
export function showToastOnce(store: AppStore, data: ToastData): void {
  const id = `once ${data.bottomText}`;
  requestAnimationFrame(() => {
    if (!toastsSelector(store.getState()).some((toast) => toast.id === id)) store.dispatch(pushToast({ data, id }));
  });
}
