import { useCallback } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { isAboutTrading } from '../../store/toasts/isAboutTrading';
import { MAX_SHOWN_TOASTS, removeToast, toastsSelector } from '../../store/toasts/toastsSlice';
import { useColumnMargin } from '../layout/useColumnMargin';
import { useIsSheetOpen } from '../sheet/openSheets';
import { AnimatedToast } from './AnimatedToast';

interface ToastContainerProps {
  /** Holds back toasts about orders and trades. */
  isLocked?: boolean;
}

/**
 * Shows the oldest toasts over the screens; the others wait until one of them is gone. Toasts about orders and trades
 * appear at the top, one at a time: many may come at once, and the buttons to buy, sell and cancel are further down.
 * While a sheet is open, all toasts are at the top, since the buttons of sheets are at the bottom.
 */
export function ToastContainer({ isLocked = false }: ToastContainerProps) {
  const dispatch = useAppDispatch();
  const marginHorizontal = useColumnMargin();
  const { top } = useSafeAreaInsets();
  const isSheetOpen = useIsSheetOpen();
  const toasts = useAppSelector(toastsSelector);
  const remove = useCallback((id: string) => dispatch(removeToast(id)), [dispatch]);
  const news = isLocked ? [] : toasts.filter(({ data }) => isAboutTrading(data));
  const oldest = news.at(-1);

  return (
    <View
      pointerEvents="box-none"
      style={[styles.overlay, { paddingTop: top, marginHorizontal }, !isSheetOpen && styles.apart]}
    >
      <View role="log" pointerEvents="box-none" style={styles.news}>
        {oldest && <AnimatedToast key={oldest.id} {...oldest} isHurried={news.length > 1} onDestroy={remove} />}
      </View>
      <KeyboardAvoidingView role="log" behavior="padding" pointerEvents="box-none">
        {toasts
          .filter(({ data }) => !isAboutTrading(data))
          .slice(-MAX_SHOWN_TOASTS)
          .reverse()
          .map(({ data, id }) => (
            <AnimatedToast key={id} data={data} id={id} onDestroy={remove} />
          ))}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 80,
    zIndex: 10,
    elevation: 10,
  },
  apart: { justifyContent: 'space-between' },
  // Beside the header's back button
  news: { marginLeft: 40 },
});
