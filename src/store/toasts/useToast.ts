import { useCallback } from 'react';
import { useAppDispatch } from '../hooks';
import type { ToastData } from './ToastData';
import { pushToast } from './toastsSlice';

let lastId = 0;

/** `showToast` returns the toast's id at once. The toast shows with the next frame. */
export function useToast(): { showToast: (data: ToastData) => string } {
  const dispatch = useAppDispatch();
  const showToast = useCallback(
    (data: ToastData) => {
      const id = String(++lastId);
      requestAnimationFrame(() => dispatch(pushToast({ data, id })));
      return id;
    },
    [dispatch],
  );
  return { showToast };
}
