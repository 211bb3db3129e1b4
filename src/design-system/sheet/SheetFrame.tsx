import PlatformSheet, {
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetHandle,
  type BottomSheetHandleProps,
  type BottomSheetProps as PlatformSheetProps,
} from '@gorhom/bottom-sheet';
import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { useColumnMargin } from '../layout/useColumnMargin';
import { theme } from '../theme/theme';
import { BackdropComponent } from './BackdropComponent';
import { MAX_DYNAMIC_CONTENT_SIZE } from './maxDynamicContentSize';
import { noScreenReaderLabel } from './noScreenReaderLabel';
import { usePresentedSheet, useSheetStack } from './presentedSheet';

export type SheetFrameProps = Omit<PlatformSheetProps, 'containerStyle' | 'onClose' | 'children'> & {
  children?: ReactNode;
  withBackdrop?: boolean;
  /** Tapping the backdrop doesn't close the sheet */
  disableBackdropPress?: boolean;
  /** Lifts the sheet off the bottom edge */
  withBottomInset?: boolean;
  backgroundStyle?: StyleProp<ViewStyle>;
  /** A request is running: meanwhile the sheet ignores the user and can't be closed */
  isBusy?: boolean;
};

const MOVE_MS = 250;
const moves = { duration: MOVE_MS, easing: Easing.out(Easing.exp) };

// Screen readers would read the library's own as a slider, in English
const Background = ({ pointerEvents, style }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[{ borderRadius: 15 }, style]} />
);

const Handle = (props: BottomSheetHandleProps) => <BottomSheetHandle {...props} {...noScreenReaderLabel} />;

/** The frame of an open sheet: its position, its animations and how it closes. */
export function SheetFrame({
  withBackdrop = true,
  disableBackdropPress,
  withBottomInset,
  backgroundStyle,
  isBusy: _isBusy,
  index = 0,
  enablePanDownToClose = true,
  onAnimate,
  children,
  ...props
}: SheetFrameProps) {
  const stack = useSheetStack();
  const { id, isLeaving } = usePresentedSheet();
  const sheet = useRef<PlatformSheet>(null);
  const marginHorizontal = useColumnMargin();
  const remove = useCallback(() => stack.remove(id), [stack, id]);

  useEffect(() => {
    if (!isLeaving) return;
    sheet.current?.forceClose();
    // `onClose` is never called if the layout was not finished, or changes while the sheet closes
    const latest = setTimeout(remove, MOVE_MS + 150);
    return () => clearTimeout(latest);
  }, [isLeaving, remove]);

  const Backdrop = useCallback(
    (backdrop: BottomSheetBackdropProps) => (
      <BackdropComponent disableBackdropPress={disableBackdropPress} {...backdrop} />
    ),
    [disableBackdropPress],
  );

  // Memoised, as a new function would render the whole frame again
  const closeOnLeaving = useCallback<NonNullable<PlatformSheetProps['onAnimate']>>(
    (from, to, fromPosition, toPosition) => {
      if (to === -1) stack.close(id);
      onAnimate?.(from, to, fromPosition, toPosition);
    },
    [stack, id, onAnimate],
  );

  return (
    <PlatformSheet
      ref={sheet}
      // As a single accessibility element, the sheet would hide its content from screen readers
      {...noScreenReaderLabel}
      handleComponent={Handle}
      backgroundComponent={Background}
      backgroundStyle={[styles.background, backgroundStyle]}
      handleIndicatorStyle={styles.handle}
      backdropComponent={withBackdrop ? Backdrop : undefined}
      bottomInset={withBottomInset ? 55 : undefined}
      maxDynamicContentSize={MAX_DYNAMIC_CONTENT_SIZE}
      style={{ marginHorizontal }}
      overDragResistanceFactor={0}
      enablePanDownToClose={enablePanDownToClose}
      animationConfigs={moves}
      {...props}
      index={isLeaving ? -1 : index}
      onAnimate={closeOnLeaving}
      onClose={remove}
    >
      {children}
    </PlatformSheet>
  );
}

const styles = {
  background: { backgroundColor: 'rgba(1, 1, 1, 0)' },
  handle: { backgroundColor: theme.color.darkGray[10], width: 50 },
};
