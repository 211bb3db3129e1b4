import { BottomSheetView } from '@gorhom/bottom-sheet';
import { NavigationContext, NavigationRouteContext, useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useContext, useLayoutEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { leaveField } from '../../platform/modal/leaveField';
import { readText } from '../text/readText';
import { theme } from '../theme/theme';
import { BottomSheetHeader } from './BottomSheetHeader';
import { SheetFrame, type SheetFrameProps } from './SheetFrame';
import { useSheetStack } from './SheetHost';
import type { SheetContent } from './SheetStack';

type ContentProps = {
  children?: ReactNode;
  /** Without it there is no header, whatever else is given for one */
  title?: ReactNode;
  description?: string;
  /** Off for content that renders its own background and scrolls by itself */
  withContainer?: boolean;
  withHeader?: boolean;
  withHeaderCloseButton?: boolean;
  hideBottomInset?: boolean;
  /** Lets the content grow to the height of the sheet */
  isContentFullScreen?: boolean;
  /** Gap between the children in spacing units of 8 px */
  space?: number;
  containerStyle?: StyleProp<ViewStyle>;
  headerContainerStyle?: StyleProp<ViewStyle>;
  withoutBottomBackgroundColor?: boolean;
};

export type BottomSheetProps = SheetFrameProps &
  ContentProps & {
    isOpen: boolean;
    /** What a screen reader says when the sheet opens, where that isn't its title */
    'aria-label'?: string;
    /** Called once when the sheet is gone, unless its owner closed it by `isOpen`. */
    onDismiss?: () => void;
  };

/**
 * The app's one modal sheet. It shows while `isOpen` is true and its screen has the focus. Whatever else closes it, the
 * owner hears of it by `onDismiss` and then turns `isOpen` false.
 */
export function BottomSheet({ isOpen, onDismiss, 'aria-label': name, ...props }: BottomSheetProps) {
  const stack = useSheetStack();
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const presented = useRef<number>(undefined);

  const sheet: SheetContent = {
    ...describeClosing(props),
    name: name ?? (readText(props.title) || undefined),
    element: (
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <Sheet {...props} />
        </NavigationRouteContext>
      </NavigationContext>
    ),
  };
  const latest = useRef({ isOpen, onDismiss, sheet });

  // Before the browser puts a typed text back: the field in the sheet has its new value by then
  useLayoutEffect(() => {
    latest.current = { isOpen, onDismiss, sheet };
    // A sheet that its owner closes keeps its content while it slides away
    if (isOpen && presented.current) stack.update(presented.current, sheet);
  });

  useFocusEffect(
    useCallback(() => {
      if (!isOpen) return;
      leaveField();
      let isClosedByOwner = false;
      const id = stack.open(latest.current.sheet, () => {
        if (!isClosedByOwner) latest.current.onDismiss?.();
      });
      presented.current = id;
      return () => {
        isClosedByOwner = !latest.current.isOpen;
        presented.current = undefined;
        stack.close(id);
      };
    }, [isOpen, stack]),
  );

  return null;
}

function describeClosing({
  withBackdrop = true,
  disableBackdropPress = false,
  enablePanDownToClose = true,
  isBusy = false,
}: SheetFrameProps) {
  return {
    isBusy,
    // Without a backdrop, the sheet stands beside the screen, not above it
    isModal: withBackdrop,
    closesOnBack: enablePanDownToClose || (withBackdrop && !disableBackdropPress),
    closesOnEscape: withBackdrop ? !disableBackdropPress : enablePanDownToClose,
  };
}

function Sheet({
  children,
  title,
  description,
  withContainer = true,
  withHeader = true,
  withHeaderCloseButton,
  hideBottomInset,
  isContentFullScreen,
  space,
  containerStyle,
  headerContainerStyle,
  withoutBottomBackgroundColor,
  snapPoints,
  // A sheet without heights of its own would never show
  enableDynamicSizing = !snapPoints,
  ...frame
}: ContentProps & SheetFrameProps) {
  const header = withHeader && title && (
    <View style={[styles.filled, !withContainer && styles.ownHeader, headerContainerStyle]}>
      <BottomSheetHeader title={title} description={description} closeButton={withHeaderCloseButton} />
    </View>
  );
  const container = (
    <BottomSheetView
      style={StyleSheet.flatten([
        styles.container,
        hideBottomInset && styles.withoutBottomInset,
        !enableDynamicSizing && styles.fullHeight,
        containerStyle,
      ])}
    >
      {header}
      <View style={[isContentFullScreen && styles.grow, { gap: space && theme.space(space) }]}>{children}</View>
    </BottomSheetView>
  );

  return (
    <SheetFrame {...frame} snapPoints={snapPoints} enableDynamicSizing={enableDynamicSizing}>
      {withContainer ? (
        enableDynamicSizing ? (
          container
        ) : (
          <View style={styles.grow}>{container}</View>
        )
      ) : (
        <>
          {header}
          {children}
        </>
      )}
      <View style={[styles.filler, !withoutBottomBackgroundColor && styles.filled]} pointerEvents="none" />
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  filled: { backgroundColor: theme.color.darkGray[100] },
  container: {
    backgroundColor: theme.color.darkGray[100],
    paddingHorizontal: 24,
    paddingTop: 24,
    paddingBottom: 56,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  withoutBottomInset: { paddingBottom: 0 },
  fullHeight: { bottom: 0 },
  ownHeader: { paddingHorizontal: 24, paddingTop: 24, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  grow: { flex: 1 },
  // A low sheet keeps its round corners
  filler: { position: 'absolute', bottom: 0, width: '100%', height: 150, maxHeight: '75%', zIndex: -1 },
});
