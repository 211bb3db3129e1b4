import { useCallback } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { removeToast, toastsSelector } from '../../store/toasts/toastsSlice';
import { useColumnMargin } from '../layout/useColumnMargin';
import { AnimatedToast } from './AnimatedToast';

const MOST_SHOWN = 4;

/** Draws the oldest of the held toasts over the screens. The others wait until one of them is gone. */
export function ToastContainer() {
  const dispatch = useAppDispatch();
  const marginHorizontal = useColumnMargin();
  const toasts = useAppSelector(toastsSelector);
  const remove = useCallback((id: string) => dispatch(removeToast(id)), [dispatch]);

  return (
    <KeyboardAvoidingView
      aria-live="polite"
      behavior="padding"
      pointerEvents="box-none"
      style={[styles.overlay, { marginHorizontal }]}
    >
      {toasts
        .slice(-MOST_SHOWN)
        .reverse()
        .map(({ data, id }) => (
          <AnimatedToast key={id} data={data} id={id} onDestroy={remove} />
        ))}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 80,
    zIndex: 10,
    elevation: 10,
  },
});
