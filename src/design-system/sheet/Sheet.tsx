import { BottomSheetView } from '@gorhom/bottom-sheet';
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { theme } from '../theme/theme';
import { BottomSheetHeader } from './BottomSheetHeader';
import { SheetFrame, type SheetFrameProps } from './SheetFrame';

export type ContentProps = {
  children?: ReactNode;
  /** The header only shows with a title, whatever the other props say */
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

type SheetProps = ContentProps &
  SheetFrameProps & {
    /** Renders only an empty default frame, for the next sheet */
    isSpare?: boolean;
    navigation?: ComponentProps<typeof NavigationContext>['value'];
    route?: ComponentProps<typeof NavigationRouteContext>['value'];
  };

/** Props that don't change the frame */
const CONTENT_PROPS: Record<keyof ContentProps | 'isBusy', true> = {
  children: true,
  title: true,
  description: true,
  withContainer: true,
  withHeader: true,
  withHeaderCloseButton: true,
  hideBottomInset: true,
  isContentFullScreen: true,
  space: true,
  containerStyle: true,
  headerContainerStyle: true,
  withoutBottomBackgroundColor: true,
  isBusy: true,
};

export const hasUsualFrame = (props: SheetProps): boolean =>
  Object.entries(props).every(([name, value]) => value === undefined || name in CONTENT_PROPS);

/**
 * An open sheet, with the navigation of its screen. The frame reads the sheet's state from a context, so that the
 * content doesn't render again when the sheet closes.
 */
export function Sheet({ isSpare, navigation, route, ...props }: SheetProps) {
  return (
    <NavigationContext value={navigation}>
      <NavigationRouteContext value={route}>{isSpare ? <SheetFrame /> : renderSheet(props)}</NavigationRouteContext>
    </NavigationContext>
  );
}

function renderSheet({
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
  // Without snap points or a dynamic height, the sheet would never show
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
  // Limited in height, so that a low sheet keeps its round corners
  filler: { position: 'absolute', bottom: 0, width: '100%', height: 150, maxHeight: '75%', zIndex: -1 },
});
